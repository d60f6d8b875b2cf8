import type { ApiEnvelope } from '../../contract/call';
import type { MainCalls } from '../../contract/main';
import { fetchRequest } from '../../fetchRequest';

type PostPath = Extract<keyof MainCalls, `/${string}`>;

type Argument<Body> = undefined extends Body ? [body?: Body] : [body: Body];

/**
 * A main-service call that takes its body alone and completes with every answer, errors included: the caller tests
 * `Code` and tells the user.
 */
export const older =
  <Path extends PostPath>(path: Path) =>
  (...[body]: Argument<MainCalls[Path]['body']>) =>
    fetchRequest<Partial<MainCalls[Path]['answer']> & ApiEnvelope>(path, body);

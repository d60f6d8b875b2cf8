import type { ApiEnvelope } from '../../contract/call';
import type { MainCalls } from '../../contract/main';
import { fetchRequest } from '../../fetchRequest';

type PostPath = Extract<keyof MainCalls, `/${string}`>;

type Argument<Body> = undefined extends Body ? [body?: Body] : [body: Body];

/**
 * Creates a main-service call that resolves with every answer, errors included. The caller has to check `Code` and to
 * inform the user.
 */
export const older =
  <Path extends PostPath>(path: Path) =>
  (...[body]: Argument<MainCalls[Path]['body']>) =>
    fetchRequest<Partial<MainCalls[Path]['answer']> & ApiEnvelope>(path, body);

import type { MainCalls } from '../../contract/main';
import { fetchRequest } from '../../fetchRequest';

type PostPath = Extract<keyof MainCalls, `/${string}`>;

type Argument<Body> = undefined extends Body ? [body?: Body] : [body: Body];

/** Creates a main-service call that also resolves with errors: the caller checks `Code` and informs the user. */
export const older =
  <Path extends PostPath>(path: Path) =>
  (...[body]: Argument<MainCalls[Path]['body']>) =>
    fetchRequest<Partial<MainCalls[Path]['answer']>>(path, body);

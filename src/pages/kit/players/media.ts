import { sandboxAddress } from '#/platform/connections/sandboxAddress';

export const addressOf = (path: string) => `${sandboxAddress}/${path}`;

export interface StageProps {
  /** Adds an event to the log below the player. */
  tell: (event: string) => void;
}

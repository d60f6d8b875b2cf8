import { sandboxAddress } from '#/platform/connections/sandboxAddress';

/** The address of one of the sandbox's videos, streams or subtitle files. */
export const addressOf = (path: string) => `${sandboxAddress}/${path}`;

export interface StageProps {
  /** Adds an event to the log below the player. */
  tell: (event: string) => void;
}

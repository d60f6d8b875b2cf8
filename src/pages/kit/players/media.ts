import { sandboxAddress } from '#/platform/connections/sandboxAddress';

export const media = (path: string) => `${sandboxAddress}/${path}`;

export interface StageProps {
  /** Writes an event into the list under the player. */
  tell: (event: string) => void;
}

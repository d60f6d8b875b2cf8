import { parseArray } from '#/utils/text/json';

interface Invited {
  nickName?: string;
}

/**
 * The members who were invited when a group was created. They come from another app's message, so invalid data is
 * skipped.
 */
export const readInvited = (data?: string) =>
  parseArray<Invited | null>(data).filter((member): member is Invited => typeof member?.nickName === 'string');

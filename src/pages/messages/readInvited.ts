import { parseArray } from '#/utils/text/json';

interface Invited {
  nickName?: string;
}

/** The members invited when a group was created. Invalid data is skipped, as it may come from another user's app. */
export const readInvited = (data?: string) =>
  parseArray<Invited | null>(data).filter((member): member is Invited => typeof member?.nickName === 'string');

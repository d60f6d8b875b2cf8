import { parseArray } from '#/utils/text/json';

interface Invited {
  nickName?: string;
}

/** The members invited when a group was created. Invalid data is skipped, because another app has sent it. */
export const readInvited = (data?: string) =>
  parseArray<Invited | null>(data).filter((member): member is Invited => typeof member?.nickName === 'string');

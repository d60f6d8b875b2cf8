import { parseArray } from '#/utils/text/json';

interface Invited {
  nickName?: string;
}

/** The members with whom a group was made, from its first message; a peer's app may have sent anything. */
export const readInvited = (data?: string) =>
  parseArray<Invited | null>(data).filter((member): member is Invited => typeof member?.nickName === 'string');

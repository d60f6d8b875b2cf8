import { parseArray } from '#/utils/text/json';

/** The names of those invited when a group was created. Skips invalid data, as it may come from another user's app. */
export const readInvited = (data?: string) =>
  parseArray<{ nickName?: string } | null>(data)
    .flatMap((member) => (typeof member?.nickName === 'string' ? member.nickName : []))
    .join(',');

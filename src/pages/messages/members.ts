import { getGroupMemberList, getGroupsInfo } from '#/features/chat';
import type { ChatMember } from '#/platform/vendors/chatProtocol';

/** All members of a group, in as many pages as the service takes. */
export async function loadMembers(groupID: string) {
  const { code, data: [group] = [] } = await getGroupsInfo([groupID]);
  if (code !== 0 || !group) throw new Error(`group: ${code}`);
  const count = group.groupInfo.memberCount;
  const members: ChatMember[] = [];
  for (let nextSeq = '0'; ;) {
    const page = await getGroupMemberList({ groupID, count, nextSeq });
    if (!page.success || !page.data) throw new Error(`members: ${page.code}`);
    members.push(...page.data.memberInfoList);
    ({ nextSeq } = page.data);
    if (!nextSeq || nextSeq === '0' || members.length >= count) return members;
  }
}

/** The account of somebody in a chat: "user-12" is the person 12. */
export function accountOf(userID: string) {
  const id = userID.split('-')[1] ?? '';
  return /^\d+$/.test(id) ? Number(id) : undefined;
}

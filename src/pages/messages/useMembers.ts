import { dataOf, getGroupMemberList, getGroupsInfo } from '#/features/chat';
import { useRequest } from '#/loading';
import type { ChatMember } from '#/platform/chat/chatProtocol';
import { useGroupEvents } from './useGroupEvents';

export const FEWEST_MEMBERS = 3;

const loadPage = async (query: Parameters<typeof getGroupMemberList>[0]) => dataOf(await getGroupMemberList(query));

async function loadAll(groupID: string) {
  const [group] = dataOf(await getGroupsInfo([groupID]));
  if (!group) throw new Error('The group is gone');
  const count = group.groupInfo.memberCount;
  const members: ChatMember[] = [];
  // The service may return fewer members per page than requested.
  let nextSeq = '0';
  do {
    const page = await loadPage({ groupID, count, nextSeq });
    members.push(...page.memberInfoList);
    nextSeq = page.nextSeq;
  } while (nextSeq && nextSeq !== '0' && members.length < count);
  return members;
}

/** All members of a group, reloaded after every event in the group. */
export function useMembers(groupID: string) {
  const members = useRequest(() => loadAll(groupID), { key: groupID, enabled: !!groupID });
  useGroupEvents(members.reload, !!groupID);
  return members;
}

/** The first `count` members of a group, reloaded on every focus. */
export const useFirstMembers = (groupID: string, count: number, isFocused: boolean) =>
  useRequest(async () => (await loadPage({ groupID, count })).memberInfoList.slice(0, count), {
    key: groupID,
    enabled: !!groupID && isFocused,
  });

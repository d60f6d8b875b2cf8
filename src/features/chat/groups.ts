import { chat } from '#/platform/chat/chat';
import { type GroupBasics, type NewGroup, V2TIM_GROUP_MEMBER_FILTER_ALL } from '#/platform/chat/chatProtocol';
import { type Deed, sendOnce } from '#/store/deeds';
import { dataOf } from './attemptInChats';
import { ask } from './enterChats';
import { ENDS_BY_CODE, noteMembership } from './groupEnds';
import type { HistoryPage } from './messages';

interface MemberQuery {
  groupID: string;
  filter?: number;
  nextSeq?: string;
  count?: number;
  offset?: number;
}

export const getJoinedGroupList = () => ask(chat.getJoinedGroupList);

/** Creates a group and resolves with its ID. After a lost answer, it first looks for a new group of these members. */
export async function createGroup(group: NewGroup) {
  const loadJoined = async () => dataOf(await getJoinedGroupList());
  const deed: Deed<string | undefined, unknown, string[]> = {
    key: `group:${JSON.stringify(group.memberList)}`,
    isWork: true,
    before: (await loadJoined()).map(({ groupID }) => groupID),
    async read(_, joinedBefore) {
      const wanted = new Set(group.memberList.map(({ userID }) => userID));
      for (const { groupID } of await loadJoined()) {
        if (joinedBefore.includes(groupID)) continue;
        // One more than wanted, to recognise larger groups.
        const { memberInfoList } = dataOf(await getGroupMemberList({ groupID, count: wanted.size + 1 }));
        const isSame =
          memberInfoList.length === wanted.size && memberInfoList.every(({ userID }) => wanted.has(userID));
        if (isSame) return groupID;
      }
      return undefined;
    },
  };
  const sent = await sendOnce(deed, async () => dataOf(await ask(() => chat.createGroup(group))));
  return 'answer' in sent ? sent.answer : sent.earlier.proof;
}

export const getGroupMemberList = ({
  groupID,
  filter = V2TIM_GROUP_MEMBER_FILTER_ALL,
  nextSeq = '0',
  count = 15,
  offset = 0,
}: MemberQuery) => ask(() => chat.getGroupMemberList(groupID, filter, nextSeq, count, offset));
export const getGroupsInfo = (groupIDs: string[]) => ask(() => chat.getGroupsInfo(groupIDs));
export const setGroupInfo = (info: GroupBasics) => ask(() => chat.setGroupInfo(info));
export const inviteUserToGroup = ({ groupID, userList = [] }: { groupID: string; userList?: string[] }) =>
  ask(() => chat.inviteUserToGroup(groupID, userList));

interface Kick {
  groupID: string;
  memberList?: string[];
  reason?: string;
}

export const kickGroupMember = ({ groupID, memberList = [], reason = '' }: Kick) =>
  ask(() => chat.kickGroupMember(groupID, memberList, reason));

/** Leaves a group; also succeeds if the user is no longer a member, as after a lost answer. */
export async function quitGroup(groupID: string) {
  const answer = await ask(() => chat.quitGroup(groupID));
  return { ...answer, success: answer.success || answer.code in ENDS_BY_CODE };
}

export async function getGroupHistoryMessageList({ groupID, count, last }: HistoryPage & { groupID: string }) {
  const result = await ask(() => chat.getGroupHistoryMessageList(groupID, count, last));
  noteMembership(groupID, result.code);
  return result;
}

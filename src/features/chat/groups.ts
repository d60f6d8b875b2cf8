import { chat } from '#/platform/chat/chat';
import { type GroupName, type NewGroup, V2TIM_GROUP_MEMBER_FILTER_ALL } from '#/platform/chat/chatProtocol';
import { ask } from './enterChats';
import { noteRefusal } from './groupEnds';
import type { HistoryPage } from './messages';

interface MemberQuery {
  groupID: string;
  filter?: number;
  nextSeq?: string;
  count?: number;
  offset?: number;
}

export const createGroup = (group: NewGroup) => ask(() => chat.createGroup(group));
export const getJoinedGroupList = () => ask(chat.getJoinedGroupList);
export const getGroupMemberList = ({
  groupID,
  filter = V2TIM_GROUP_MEMBER_FILTER_ALL,
  nextSeq = '0',
  count = 15,
  offset = 0,
}: MemberQuery) => ask(() => chat.getGroupMemberList(groupID, filter, nextSeq, count, offset));
export const getGroupsInfo = (groupIDs: string[]) => ask(() => chat.getGroupsInfo(groupIDs));
export const setGroupInfo = (info: GroupName) => ask(() => chat.setGroupInfo(info));
export const inviteUserToGroup = ({ groupID, userList = [] }: { groupID: string; userList?: string[] }) =>
  ask(() => chat.inviteUserToGroup(groupID, userList));

interface Kick {
  groupID: string;
  memberList?: string[];
  reason?: string;
}

export const kickGroupMember = ({ groupID, memberList = [], reason = '' }: Kick) =>
  ask(() => chat.kickGroupMember(groupID, memberList, reason));
export const quitGroup = (groupID: string) => ask(() => chat.quitGroup(groupID));
export const clearGroupHistoryMessage = (groupID: string) => ask(() => chat.clearGroupHistoryMessage(groupID));

export async function getGroupHistoryMessageList({ groupID, count, last }: HistoryPage & { groupID: string }) {
  const result = await ask(() => chat.getGroupHistoryMessageList(groupID, count, last));
  noteRefusal(groupID, result.code);
  return result;
}

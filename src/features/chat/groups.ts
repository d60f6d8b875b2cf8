import { chat } from '#/platform/chat/chat';
import {
  type ChatResult,
  type GroupName,
  type NewGroup,
  V2TIM_GROUP_MEMBER_FILTER_ALL,
} from '#/platform/chat/chatProtocol';
import { withSuccess, ofThisLogin } from './conversations';
import { noteRefusal } from './groupEnds';
import { getGroupErrorCode } from './groupErrors';

/** Adds a `message` for the user to a failed answer; '' when there is nothing to show. */
async function explain<Result extends ChatResult>(answer: Promise<Result>) {
  const result = await withSuccess(answer);
  return { ...result, message: getGroupErrorCode(result.code) };
}

interface MemberQuery {
  groupID: string;
  filter?: number;
  nextSeq?: string;
  count?: number;
  offset?: number;
}

export const createGroup = (group: NewGroup) => explain(chat.createGroup(group));
export const getJoinedGroupList = () => withSuccess(chat.getJoinedGroupList());
export const getGroupMemberList = ({
  groupID,
  filter = V2TIM_GROUP_MEMBER_FILTER_ALL,
  nextSeq = '0',
  count = 15,
  offset = 0,
}: MemberQuery) => withSuccess(chat.getGroupMemberList(groupID, filter, nextSeq, count, offset));
export const getGroupsInfo = (groupIDs: string[]) => withSuccess(chat.getGroupsInfo(groupIDs));
export const setGroupInfo = (info: GroupName) => withSuccess(chat.setGroupInfo(info));
export const inviteUserToGroup = ({ groupID, userList = [] }: { groupID: string; userList?: string[] }) =>
  explain(chat.inviteUserToGroup(groupID, userList));

interface Kick {
  groupID: string;
  memberList?: string[];
  reason?: string;
}

export const kickGroupMember = ({ groupID, memberList = [], reason = '' }: Kick) =>
  explain(chat.kickGroupMember(groupID, memberList, reason));
export const quitGroup = (groupID: string) => withSuccess(chat.quitGroup(groupID));
export const clearGroupHistoryMessage = (groupID: string) => withSuccess(chat.clearGroupHistoryMessage(groupID));

interface HistoryQuery {
  groupID: string;
  count: number;
  lastMsgID?: string | null;
}

/** Returns messages older than `lastMsgID`, newest first, without `success`; callers check `code`. */
export async function getGroupHistoryMessageList({ groupID, count, lastMsgID = 'null' }: HistoryQuery) {
  const result = await ofThisLogin(chat.getGroupHistoryMessageList(groupID, count, lastMsgID));
  noteRefusal(groupID, result.code);
  return result;
}

export const addGroupListener = chat.addListener;
export const removeGroupListener = chat.removeListener;

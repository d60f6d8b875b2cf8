import { Toast } from '#/components';
import {
  attemptInChats,
  clearGroupHistoryMessage,
  dataOf,
  deleteConversation,
  getGroupsInfo,
  quitGroup,
} from '#/features/chat';
import { attempt } from '#/net/attempt';
import { setChatDestroyGroup } from '#/net/endpoints/messages';
import { findGone, withLookup } from '#/net/withLookup';
import { reportError } from '#/platform/reportError';
import { deleteGroupName, delGroupMessageList } from '#/store/slices/messageReducer';
import { store } from '#/store/store';
import { goMessageCenter } from './goMessageCenter';

/** Clears a group's messages. Returns whether it succeeded. */
export async function clearGroupHistory(groupID: string) {
  const clear = () => clearGroupHistoryMessage(groupID);
  const cleared = await Toast.showLoadingWhile(() => attemptInChats(clear, '清空失敗，請稍後再試'));
  if (cleared) store.dispatch(delGroupMessageList({ groupID }));
  return Boolean(cleared);
}

/** Deletes a group's messages and conversation from this device and opens the message centre. */
async function handleCleanGoHistory(groupID: string) {
  // May fail, because the user is no longer a member.
  await clearGroupHistoryMessage(groupID).catch(reportError);
  store.dispatch(delGroupMessageList({ groupID }));
  const { conversations } = store.getState().messageReducer;
  const conversation = conversations.find((chat) => chat.groupID === groupID);
  if (conversation) await deleteConversation(conversation.conversationID).catch(reportError);
  goMessageCenter();
  store.dispatch(deleteGroupName(groupID));
}

/** The groups that the user is leaving or dissolving, and needs no alert about. */
const leaving = new Set<string>();
export const isLeaving = (groupID: string) => leaving.has(groupID);

const end = (groupID: string, request: () => Promise<unknown>) =>
  Toast.showLoadingWhile(async () => {
    leaving.add(groupID);
    const isDone = !!(await request());
    if (isDone) await handleCleanGoHistory(groupID);
    leaving.delete(groupID);
    return isDone;
  });

/** Dissolves a group for all its members; only its owner can do this. */
export async function dissolveGroup(groupID: string) {
  const destroy = () => setChatDestroyGroup({ body: { GroupId: groupID } });
  const findGroup = async () => dataOf(await getGroupsInfo([groupID]))[0];
  const dissolve = () => withLookup<object>(destroy, () => findGone(findGroup));
  if (await end(groupID, () => attempt(dissolve, '解散失敗'))) Toast.showSuccess('解散成功');
}

export const leaveGroup = (groupID: string) =>
  end(groupID, () => attemptInChats(() => quitGroup(groupID), '退出失敗，請稍後再試'));

import { Toast } from '#/components';
import { attemptInChats, clearGroupHistoryMessage, deleteConversation, quitGroup } from '#/features/chat';
import { attempt } from '#/net/attempt';
import { setChatDestroyGroup } from '#/net/endpoints/messages';
import { expectSuccess } from '#/net/returnCodes';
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

/** The groups that the user is dissolving. The user needs no alert that these groups were dissolved. */
const dissolving = new Set<string>();
export const isDissolving = (groupID: string) => dissolving.has(groupID);

/** Dissolves a group for all its members; only its owner can do this. */
export const dissolveGroup = (groupID: string) =>
  Toast.showLoadingWhile(async () => {
    dissolving.add(groupID);
    const destroy = async () => expectSuccess(await setChatDestroyGroup({ body: { GroupId: groupID } }));
    if (!(await attempt(destroy, '解散失敗'))) return void dissolving.delete(groupID);
    await handleCleanGoHistory(groupID);
    Toast.showSuccess('解散成功');
  });

export const leaveGroup = (groupID: string) =>
  Toast.showLoadingWhile(async () => {
    const left = await attemptInChats(() => quitGroup(groupID), '退出失敗，請稍後再試');
    if (left) await handleCleanGoHistory(groupID);
  });

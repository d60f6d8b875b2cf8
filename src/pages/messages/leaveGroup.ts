import { Toast } from '#/components';
import { clearGroupHistoryMessage, deleteConversation, quitGroup } from '#/features/chat';
import { attempt } from '#/net/attempt';
import { setChatDestroyGroup } from '#/net/endpoints/messages';
import { isSuccess } from '#/net/returnCodes';
import { ignoreError } from '#/platform/ignoreError';
import { deleteGroupName, delGroupMessageList } from '#/store/actions/message';
import { store } from '#/store/store';
import { toNavigate } from '#/utils/navigation';

export async function clearGroupHistory(groupID: string) {
  const answer = await clearGroupHistoryMessage(groupID).catch(ignoreError);
  if (answer?.success) store.dispatch(delGroupMessageList({ groupID }));
  return Boolean(answer?.success);
}

/** Drops what is left of a group on this phone and goes to the message centre. */
async function handleCleanGoHistory(groupID: string) {
  await clearGroupHistory(groupID);
  const { conversations } = store.getState().messageReducer;
  const conversation = conversations.find((chat) => chat.groupID === groupID);
  if (conversation) await deleteConversation(conversation.conversationID).catch(ignoreError);
  toNavigate('notification');
  store.dispatch(deleteGroupName(groupID));
}

/** For the owner: the group ends for all of its members. */
export async function dissolveGroup(groupID: string) {
  const done = await attempt(() => setChatDestroyGroup({ body: { GroupId: groupID } }), '解散失敗');
  if (!done) return;
  if (!isSuccess(done.answer)) return Toast.showError('解散失敗');
  await handleCleanGoHistory(groupID);
  Toast.showSuccess('解散成功');
}

export async function leaveGroup(groupID: string) {
  const answer = await quitGroup(groupID).catch(ignoreError);
  if (answer?.success) await handleCleanGoHistory(groupID);
  else Toast.showError('退出失敗，請稍後再試');
}

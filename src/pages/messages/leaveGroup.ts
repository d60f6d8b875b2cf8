import { Toast } from '#/components';
import { clearGroupHistoryMessage, deleteConversation, quitGroup } from '#/features/chat';
import { attempt } from '#/net/attempt';
import { setChatDestroyGroup } from '#/net/endpoints/messages';
import { expectSuccess } from '#/net/returnCodes';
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
  // The service may no longer know the user as a member.
  await clearGroupHistoryMessage(groupID).catch(ignoreError);
  store.dispatch(delGroupMessageList({ groupID }));
  const { conversations } = store.getState().messageReducer;
  const conversation = conversations.find((chat) => chat.groupID === groupID);
  if (conversation) await deleteConversation(conversation.conversationID).catch(ignoreError);
  toNavigate('notification');
  store.dispatch(deleteGroupName(groupID));
}

/** Groups that the user is ending, who need not be told that they are no more. */
const dissolving = new Set<string>();
export const isDissolving = (groupID: string) => dissolving.has(groupID);

/** For the owner: the group ends for all of its members. */
export async function dissolveGroup(groupID: string) {
  dissolving.add(groupID);
  const destroy = async () => expectSuccess(await setChatDestroyGroup({ body: { GroupId: groupID } }));
  if (!(await attempt(destroy, '解散失敗'))) return void dissolving.delete(groupID);
  await handleCleanGoHistory(groupID);
  Toast.showSuccess('解散成功');
}

export async function leaveGroup(groupID: string) {
  const answer = await quitGroup(groupID).catch(ignoreError);
  if (answer?.success) await handleCleanGoHistory(groupID);
  else Toast.showError('退出失敗，請稍後再試');
}

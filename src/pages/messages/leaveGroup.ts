import { Toast } from '#/components';
import { attemptInChats, clearGroupHistoryMessage, deleteConversation, quitGroup } from '#/features/chat';
import { attempt } from '#/net/attempt';
import { setChatDestroyGroup } from '#/net/endpoints/messages';
import { expectSuccess } from '#/net/returnCodes';
import { ignoreError } from '#/platform/ignoreError';
import { deleteGroupName, delGroupMessageList } from '#/store/slices/messageReducer';
import { store } from '#/store/store';
import { goMessageCenter } from './goMessageCenter';

/** Tells whether the service has done it. */
export async function clearGroupHistory(groupID: string) {
  const cleared = await attemptInChats(() => clearGroupHistoryMessage(groupID), '清空失敗，請稍後再試');
  if (cleared) store.dispatch(delGroupMessageList({ groupID }));
  return Boolean(cleared);
}

/** Drops what is left of a group on this phone and goes to the message centre. */
async function handleCleanGoHistory(groupID: string) {
  // The service may no longer know the user as a member.
  await clearGroupHistoryMessage(groupID).catch(ignoreError);
  store.dispatch(delGroupMessageList({ groupID }));
  const { conversations } = store.getState().messageReducer;
  const conversation = conversations.find((chat) => chat.groupID === groupID);
  if (conversation) await deleteConversation(conversation.conversationID).catch(ignoreError);
  goMessageCenter();
  store.dispatch(deleteGroupName(groupID));
}

/** Groups that the user is ending, who need not be told that they are no more. */
const dissolving = new Set<string>();
export const isDissolving = (groupID: string) => dissolving.has(groupID);

/** For the owner: the group ends for all of its members. */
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

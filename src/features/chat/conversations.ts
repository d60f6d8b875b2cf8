import { currentLogin } from '#/net/session';
import { chat } from '#/platform/chat/chat';
import type { ChatResult } from '#/platform/chat/chatProtocol';

/** Rejects if the user has signed out before the answer arrived, as the other services' clients do. */
export async function ofThisLogin<Result>(answer: Promise<Result>) {
  const login = currentLogin();
  const result = await answer;
  login.expectCurrent();
  return result;
}

/** Adds `success` to the SDK's answer: true for code 0. */
export async function withSuccess<Result extends ChatResult>(answer: Promise<Result>) {
  const result = await ofThisLogin(answer);
  return { ...result, success: result.code === 0 };
}

/** Returns no `success`; callers check `code`. */
export const getConversationList = ({ count, nextSeq = '0' }: { count: number; nextSeq?: string }) =>
  ofThisLogin(chat.getConversationList(count, nextSeq));

/** The id of a group's conversation is "group_" and the group's id. */
export const getConversation = (conversationID: string) => withSuccess(chat.getConversation(conversationID));
export const deleteConversation = (conversationID: string) => withSuccess(chat.deleteConversation(conversationID));
export const pinConversationRes = ({ conversationID, isPinned }: { conversationID: string; isPinned: boolean }) =>
  withSuccess(chat.pinConversation(conversationID, isPinned));
export const getTotalUnreadMessageCount = () => withSuccess(chat.getTotalUnreadMessageCount());
export const markC2CMessageAsRead = (userID: string) => withSuccess(chat.markC2CMessageAsRead(userID));
export const markGroupMessageAsRead = (groupID: string) => withSuccess(chat.markGroupMessageAsRead(groupID));

// The SDK has a single function for listeners of all kinds.
export const addConversationListener = chat.addListener;
export const removeConversationListener = chat.removeListener;

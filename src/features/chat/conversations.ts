import { currentLogin } from '#/net/session';
import { chat } from '#/platform/vendors/chat';
import type { ChatResult } from '#/platform/vendors/chatProtocol';

/** Rejects an answer whose user has left, as the other services' answers are. */
export async function ofThisLogin<Result>(answer: Promise<Result>) {
  const login = currentLogin();
  const result = await answer;
  login.expectCurrent();
  return result;
}

/** The SDK's answer with `success`, which is true for code 0. */
export async function withSuccess<Result extends ChatResult>(answer: Promise<Result>) {
  const result = await ofThisLogin(answer);
  return { ...result, success: result.code === 0 };
}

/** Has no `success`: callers look at `code`. */
export const getConversationList = ({ count, nextSeq = '0' }: { count: number; nextSeq?: string }) =>
  ofThisLogin(chat.getConversationList(count, nextSeq));

/** A group's conversation has the id "group_" and the group's id. */
export const getConversation = (conversationID: string) => withSuccess(chat.getConversation(conversationID));
export const deleteConversation = (conversationID: string) => withSuccess(chat.deleteConversation(conversationID));
export const pinConversationRes = ({ conversationID, isPinned }: { conversationID: string; isPinned: boolean }) =>
  withSuccess(chat.pinConversation(conversationID, isPinned));
export const getTotalUnreadMessageCount = () => withSuccess(chat.getTotalUnreadMessageCount());
export const markC2CMessageAsRead = (userID: string) => withSuccess(chat.markC2CMessageAsRead(userID));
export const markGroupMessageAsRead = (groupID: string) => withSuccess(chat.markGroupMessageAsRead(groupID));

// The SDK takes listeners of every kind through one call, and tells them apart by their methods.
export const addConversationListener = chat.addListener;
export const removeConversationListener = chat.removeListener;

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

/** The kit's answer, and whether it did what it was asked. */
export async function judge<Result extends ChatResult>(answer: Promise<Result>) {
  const result = await ofThisLogin(answer);
  return { ...result, success: result.code === 0 };
}

/** Has no `success`: callers look at `code`. */
export const getConversationList = ({ count, nextSeq = '0' }: { count: number; nextSeq?: string }) =>
  ofThisLogin(chat.getConversationList(count, nextSeq));

/** A group's conversation has the id "group_" and the group's id. */
export const getConversation = (conversationID: string) => judge(chat.getConversation(conversationID));
export const deleteConversation = (conversationID: string) => judge(chat.deleteConversation(conversationID));
export const pinConversationRes = ({ conversationID, isPinned }: { conversationID: string; isPinned: boolean }) =>
  judge(chat.pinConversation(conversationID, isPinned));
export const getTotalUnreadMessageCount = () => judge(chat.getTotalUnreadMessageCount());
export const markC2CMessageAsRead = (userID: string) => judge(chat.markC2CMessageAsRead(userID));
export const markGroupMessageAsRead = (groupID: string) => judge(chat.markGroupMessageAsRead(groupID));

// The kit takes listeners of every subject in one place; they are told apart by what they hear.
export const addConversationListener = chat.addListener;
export const removeConversationListener = chat.removeListener;

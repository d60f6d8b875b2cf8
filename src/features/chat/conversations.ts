import { chat } from '#/platform/chat/chat';
import { ask } from './enterChats';

export const getConversationList = ({ count, nextSeq = '0' }: { count: number; nextSeq?: string }) =>
  ask(() => chat.getConversationList(count, nextSeq));
export const getConversation = (conversationID: string) => ask(() => chat.getConversation(conversationID));
export const deleteConversation = (conversationID: string) => ask(() => chat.deleteConversation(conversationID));
export const pinConversationRes = ({ conversationID, isPinned }: { conversationID: string; isPinned: boolean }) =>
  ask(() => chat.pinConversation(conversationID, isPinned));
export const markC2CMessageAsRead = (userID: string) => ask(() => chat.markC2CMessageAsRead(userID));
export const markGroupMessageAsRead = (groupID: string) => ask(() => chat.markGroupMessageAsRead(groupID));

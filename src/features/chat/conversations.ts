import { chat, type ChatResult } from '#/platform/vendors/chat';

/** The kit's answer, and whether it did what it was asked. */
export async function judge<Result extends ChatResult>(answer: Promise<Result>) {
  const result = await answer;
  return { ...result, success: result.code === 0 };
}

export const getTotalUnreadMessageCount = () => judge(chat.getTotalUnreadMessageCount());
/** A group's conversation has the id "group_" and the group's id. */
export const getConversation = (conversationID: string) => judge(chat.getConversation(conversationID));
export const deleteConversation = (conversationID: string) => judge(chat.deleteConversation(conversationID));
export const clearGroupHistoryMessage = (groupID: string) => judge(chat.clearGroupHistoryMessage(groupID));

// The kit takes listeners of every subject in one place; they are told apart by what they hear.
export const addConversationListener = chat.addListener;
export const removeConversationListener = chat.removeListener;
export const onAddAdvancedMsgListener = chat.addListener;
export const onRemoveAdvancedMsgListener = chat.removeListener;
export const addGroupListener = chat.addListener;
export const removeGroupListener = chat.removeListener;

import type { Conversation } from '#/platform/chat/chatProtocol';

type Conversations = readonly Conversation[];

/** The list after a conversation was pinned: it stands above all others. */
export const pin = (list: Conversations, conversation: Conversation): Conversations => [
  { ...conversation, isPinned: true },
  ...list.filter(({ conversationID }) => conversationID !== conversation.conversationID),
];

/** The list after a conversation was unpinned: it has swapped places with the last pinned one. */
export function unpin(list: Conversations, conversation: Conversation): Conversations {
  const position = list.findIndex(({ conversationID }) => conversationID === conversation.conversationID);
  const lastPinned = list.filter(({ isPinned }) => isPinned).length - 1;
  if (position < 0 || lastPinned < 0) return list;
  return list.with(position, list[lastPinned]!).with(lastPinned, { ...conversation, isPinned: false });
}

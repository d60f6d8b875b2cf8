import type { Conversation } from '#/platform/chat/chatProtocol';

type Conversations = readonly Conversation[];

/** The list after a conversation was pinned: it stands above all others. */
export const pin = (list: Conversations, conversation: Conversation): Conversations => [
  { ...conversation, isPinned: true },
  ...list.filter(({ conversationID }) => conversationID !== conversation.conversationID),
];

/** The list after a conversation was unpinned: only it and the last pinned one have moved, by swapping places. */
export function unpin(list: Conversations, conversation: Conversation): Conversations {
  const from = list.findIndex(({ conversationID }) => conversationID === conversation.conversationID);
  const to = list.filter(({ isPinned }) => isPinned).length - 1;
  if (from < 0 || to < 0) return list;
  return list.with(from, list[to]!).with(to, { ...conversation, isPinned: false });
}

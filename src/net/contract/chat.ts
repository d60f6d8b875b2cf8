export type {
  ChatAnswer,
  ChatCalls,
  ChatConversation,
  ChatEvent,
  ChatEvents,
  ChatMember,
  ChatMessage,
  ChatRequest,
} from '#/platform/vendors/chatProtocol';

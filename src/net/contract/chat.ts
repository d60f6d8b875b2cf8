export type {
  ChatAnswer,
  ChatCalls,
  ChatEvent,
  ChatEvents,
  ChatMember,
  ChatMessage,
  ChatRequest,
} from '#/platform/chatProtocol';

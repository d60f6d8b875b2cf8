/** What the chat service exchanges with the app, for the sandbox and the tests. */
export type {
  ChatResult,
  Conversation,
  GroupInfo,
  GroupTipsElem,
  GroupTipsType,
  ImMessage,
  MessageElemType,
  NewGroup,
} from '#/platform/chat/chatProtocol';
export type { ChatAnswer, ChatEvent, ChatRequest, ServiceCalls } from '#/platform/chat/chatSocket';

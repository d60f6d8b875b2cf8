export type {
  ChatResult,
  Conversation,
  GroupInfo,
  GroupTipsElem,
  GroupTipsType,
  ImMessage,
  MessageElemType,
  NewGroup,
} from '#/platform/vendors/chatProtocol';
export type { ChatAnswer, ChatEvent, ChatRequest, ServiceCalls } from '#/platform/vendors/chatSocket';

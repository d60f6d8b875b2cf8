export type {
  ChatEvents,
  ChatMember,
  ChatResult,
  ChatTarget,
  Conversation,
  GroupInfo,
  GroupTipsElem,
  GroupTipsType,
  ImMessage,
  JoinedGroup,
  MessageElemType,
  MessageStatus,
  NewGroup,
} from '#/platform/vendors/chatProtocol';
export type { ChatAnswer, ChatEvent, ChatRequest, ServiceCalls } from '#/platform/vendors/chatSocket';

import type { Call } from './call';

/** Who the user is in the chat service. */
export interface ChatIdentity {
  ChatUserID: string;
  ChatUserSign: string;
}

/** 1 comments, 2 likes, 3 fans, 4 system notices, 5 group chats. */
export type MessageType = 1 | 2 | 3 | 4 | 5;

export interface UserMessage {
  ID: number;
  Title: string;
  Content: string;
  Status: number;
}

export interface UserMessageStat {
  Type: MessageType;
  UnreadCount?: number;
  /** The latest one. */
  UserMessage: UserMessage;
}

export interface MessageCalls {
  '/UserHandler/GetUserMessageStat': Call<object, { Data?: UserMessageStat[] }>;
  '/UserHandler/GetChatUserSign': Call<object, { Data: ChatIdentity }>;
  '/UserHandler/UpdateJgID': Call<{ JgID: string }>;
}

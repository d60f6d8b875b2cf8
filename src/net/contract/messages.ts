import type { Call } from './call';

export interface UserMessage {
  ID: number;
  Title: string;
  Content: string;
  Status: number;
}

export interface UserMessageStat {
  Type: number;
  UnreadCount: number;
  UserMessage: UserMessage;
}

export interface MessageCalls {
  '/UserHandler/GetUserMessageStat': Call<object, { Data: UserMessageStat[] }>;
  '/UserHandler/GetChatUserSign': Call<object, { Data: { ChatUserID: string; ChatUserSign: string } }>;
  '/UserHandler/UpdateJgID': Call<{ JgID: string }>;
}

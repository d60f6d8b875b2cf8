import type { PublicUser } from './account';
import type { Call, MainCounts, MainPage, UnusedCall } from './call';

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

/** A notice about something that `RelationUser` did with an item of the visitor. */
export interface Notice extends UserMessage {
  /** The item: its title, picture, id and kind. */
  Name?: string;
  Images?: string;
  SourceID?: number;
  /** "video" or another kind. */
  Source?: string;
  UserID: number;
  RelationUserID?: number;
  RelationUser?: PublicUser;
  CreatedAt: number;
}

export interface UserMessageStat {
  Type: MessageType;
  UnreadCount?: number | string;
  /** The latest one. */
  UserMessage?: UserMessage;
}

export interface MessageCalls {
  '/UserHandler/GetUserMessageStat': Call<object, { Data?: UserMessageStat[] }>;
  /** `FansName` searches among the fans. */
  '/UserHandler/GetUserMessage': Call<
    MainPage & { Type: MessageType; FansName?: string },
    Partial<MainCounts> & { Data?: Notice[] }
  >;
  '/UserHandler/ReadUserMessage': Call<{ Type: MessageType }>;
  '/UserHandler/DeleteUserMessage': Call<{ ID: number }>;
  '/UserHandler/ChatDestroyGroup': Call<{ GroupId: string }>;
  '/UserHandler/GetChatUserSign': Call<object, { Data: ChatIdentity }>;
  '/UserHandler/UpdateJgID': Call<{ JgID: string }>;

  '/UserHandler/GetMessage': UnusedCall;
}

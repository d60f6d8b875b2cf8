import type { PublicUser } from './account';
import type { Call, MainCounts, MainPage, UnusedCall } from './call';

/** The user's login at the chat service. */
export interface ChatIdentity {
  ChatUserID: string;
  ChatUserSign: string;
}

/** Kind of a notice: 1 comments, 2 likes, 3 followers, 4 system notices, 5 group chats. */
export type MessageType = 1 | 2 | 3 | 4 | 5;

export interface UserMessage {
  ID: number;
  Title: string;
  Content: string;
  /** 2 when the notice has been read. */
  Status: number;
}

/** A notice that `RelationUser` did something with an item of the visitor. */
export interface Notice extends UserMessage {
  /** Title of the item. */
  Name?: string;
  /** Address of its picture. */
  Images?: string;
  SourceID?: number;
  /** Kind of the item: "video" or another one. */
  Source?: string;
  UserID: number;
  RelationUserID?: number;
  RelationUser?: PublicUser;
  CreatedAt: number;
}

export interface UserMessageStat {
  Type: MessageType;
  UnreadCount?: number | string;
  /** The latest notice. */
  UserMessage?: UserMessage;
}

export interface MessageCalls {
  '/UserHandler/GetUserMessageStat': Call<object, { Data?: UserMessageStat[] }>;
  /** `FansName` filters notices about followers by name. */
  '/UserHandler/GetUserMessage': Call<
    MainPage & { Type: MessageType; FansName?: string },
    MainCounts & { Data?: Notice[] }
  >;
  '/UserHandler/ReadUserMessage': Call<{ Type: MessageType }>;
  '/UserHandler/DeleteUserMessage': Call<{ ID: number }>;
  '/UserHandler/ChatDestroyGroup': Call<{ GroupId: string }>;
  '/UserHandler/GetChatUserSign': Call<object, { Data: ChatIdentity }>;
  /** Registers the device for push notifications. */
  '/UserHandler/UpdateJgID': Call<{ JgID: string }>;

  '/UserHandler/GetMessage': UnusedCall;
}

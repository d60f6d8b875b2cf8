import type { PublicUser } from './account';
import type { Call, MainCounts, MainPage, UnusedCall } from './call';

export interface CommentRecord {
  ID: number;
  Content: string;
  /** Seconds. */
  CommentTime: number;
  /** Number of replies. */
  CommentCount: number;
  LightCount: number;
  /** 2: the visitor likes it. */
  LightStatus: number;
  TargetID: number;
  User?: Pick<PublicUser, 'NickName' | 'Portrait'> & { UserID: number };
}

/** `TargetType` 6 is an item, 5 a programme; `CommentID` 0 means the target itself, else one of its comments. */
interface CommentTarget {
  TargetType: number;
  TargetID: number;
  CommentID: number;
}

/** A message of a broker room, published on its topic and kept in its history. */
export interface RoomChatMessage {
  UserID: number;
  UserName: string;
  Text: string;
  /** Seconds. */
  CreatedAt: number;
}

export interface CommentCalls {
  '/CommentHandler/GetComments': Call<
    MainPage & { Condition: CommentTarget & { UserID?: number } },
    Partial<MainCounts> & { CommentList?: CommentRecord[] }
  >;
  '/CommentHandler/CreateComment': Call<{ Comment: CommentTarget & { Content: string; Location: string } }>;
  /** Likes a comment, or takes the like back. */
  '/CommentHandler/LightCollection': Call<{ CommentID: number }>;
  /** `LiveRoom` is the room's topic, "live_" or "tv_" and its id. The newest message comes first. */
  '/CommentHandler/GetLiveComment': Call<
    MainPage & { Condition: { LiveRoom: string } },
    Partial<MainCounts> & { CommentList?: RoomChatMessage[] }
  >;

  '/CommentHandler/DeleteComment': UnusedCall;
  '/CommentHandler/GetCommentCount': UnusedCall;
}

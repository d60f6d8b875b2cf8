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
  /** Of a reply: the comment that it stands under. */
  CommentID?: number;
  User?: CommentWriter;
  /** Of a reply to another reply: who wrote that one. Otherwise empty. */
  ReplyUser?: Partial<CommentWriter>;
}

type CommentWriter = Pick<PublicUser, 'NickName' | 'Portrait'> & { UserID: number };

/** What comments stand below. */
export interface CommentTarget {
  /** 6 an item, 5 a programme. */
  TargetType: number;
  /** A text when it comes from a link. */
  TargetID: number | string;
  /** The programme's episode. */
  VideoID?: number;
}

/** The target's own comments, or with a `CommentID` other than 0 the replies to one of them. */
export interface CommentThread extends CommentTarget {
  CommentID?: number;
}

export interface NewComment extends CommentThread {
  Content: string;
  Location?: string;
  /** Who wrote the reply that this one answers. */
  ReplyUserID?: number;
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
    MainPage & { Condition: CommentThread & { UserID?: number }; ShowChildren?: boolean },
    Partial<MainCounts> & { CommentList?: CommentRecord[] }
  >;
  '/CommentHandler/CreateComment': Call<{ Comment: NewComment }>;
  /** Likes a comment, or takes the like back. `UserID` is its writer. */
  '/CommentHandler/LightCollection': Call<{ CommentID: number; UserID?: number }>;
  /** `LiveRoom` is the room's topic, "live_" or "tv_" and its id. The newest message comes first. */
  '/CommentHandler/GetLiveComment': Call<
    MainPage & { Condition: { LiveRoom: string } },
    Partial<MainCounts> & { CommentList?: RoomChatMessage[] }
  >;

  '/CommentHandler/DeleteComment': UnusedCall;
  '/CommentHandler/GetCommentCount': UnusedCall;
}

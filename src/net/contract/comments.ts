import type { PublicUser } from './account';
import type { Call, MainCounts, MainPage, UnusedCall } from './call';

export interface CommentRecord {
  ID: number;
  Content: string;
  /** Time of the comment in epoch seconds. */
  CommentTime: number;
  /** Number of replies. */
  CommentCount: number;
  LightCount: number;
  /** 2 and above: the visitor likes the comment. */
  LightStatus: number;
  TargetID: number;
  /** In a reply: id of the comment to which it belongs. */
  CommentID?: number;
  User?: CommentWriter;
  /** In a reply to another reply: the writer of the reply being answered. Otherwise empty. */
  ReplyUser?: Partial<CommentWriter>;
}

type CommentWriter = Pick<PublicUser, 'NickName' | 'Portrait'> & { UserID: number };

/** The content to which comments belong. */
export interface CommentTarget {
  /** Type of the content: 5 a programme, 6 an item. */
  TargetType: number;
  /** Id of the content; a text when it was read from a link. */
  TargetID: number | string;
  /** Id of the programme's episode. */
  VideoID?: number;
}

/** The comments of some content, or with a `CommentID` other than 0 the replies to that comment. */
export interface CommentThread extends CommentTarget {
  CommentID?: number;
}

export interface NewComment extends CommentThread {
  Content: string;
  Location?: string;
  /** Id of the user whose reply is being answered. */
  ReplyUserID?: number;
}

/** A chat message in a live room or TV channel, sent through the message broker and kept in its history. */
export interface RoomChatMessage {
  UserID: number;
  UserName: string;
  Text: string;
  /** Time of the message in epoch seconds. */
  CreatedAt: number;
}

export interface CommentCalls {
  '/CommentHandler/GetComments': Call<
    MainPage & { Condition: CommentThread & { UserID?: number }; ShowChildren?: boolean },
    MainCounts & { CommentList?: CommentRecord[] }
  >;
  '/CommentHandler/CreateComment': Call<{ Comment: NewComment }>;
  /** Likes a comment, or undoes the like. `UserID` is the comment's writer. */
  '/CommentHandler/LightCollection': Call<{ CommentID: number; UserID?: number }>;
  /** `LiveRoom` is the room's topic: "live_" or "tv_" and its id. The newest message comes first. */
  '/CommentHandler/GetLiveComment': Call<
    MainPage & { Condition: { LiveRoom: string } },
    MainCounts & { CommentList?: RoomChatMessage[] }
  >;

  '/CommentHandler/DeleteComment': UnusedCall;
  '/CommentHandler/GetCommentCount': UnusedCall;
}

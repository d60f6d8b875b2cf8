// Events on the socket of a live room.

export interface Participant {
  name: string;
  avatarUrl: string;
}

/** The query with which the socket connects. */
export interface Handshake extends Participant {
  /** Token of the shop service; omitted without a shop login. */
  token?: string;
  liveRoomId: number | string;
  level?: number;
  isAnchor: 0 | 1;
}

export interface RoomCounts {
  likeNum: number;
  popularValue: number;
}

export interface LiveChatRecord {
  name: string;
  userId: number;
  message: string;
}

export interface GiftNotice {
  User: Participant & { id: number };
  giftObj: { name: string; images: string; num: number };
}

/** The answer to a chat message. `state` 1 means accepted; -1 and -2 mean refused, for the given `reason`. */
export interface ChatAnswer {
  state: number;
  reason?: string;
}

/** Events that the service sends to a room, with their payloads. */
export interface RoomEvents {
  /** Sent after every connection. */
  conn: RoomCounts;
  massSend: LiveChatRecord & RoomCounts;
  enterNoticeMessage: { name: string } & RoomCounts;
  /** `content` is a JSON text of `Pins` (`liveRooms.ts`). */
  productChangeNoticeMessage: { content: string };
  /** `content` is a JSON text of a `GiftNotice`. */
  giveGiftNoticeMessage: { content: string };
  /** `msgArr` holds JSON texts of `LiveChatRecord`s, newest first. */
  history: { msgArr?: string[] };
  getlikeNum: Pick<RoomCounts, 'likeNum'>;
  /** `state` -9 means that the room is closed. */
  failureMessage: { state: number; reason?: string; message?: string };
}

/** Events that the app sends to the service. */
export interface ClientEvents {
  sendEnterNotice: (guest: Participant) => void;
  /** Asks for `history`. */
  getHisMessage: () => void;
  giveLikeNum: (newLikes: { num: number }) => void;
  /** `verifyMessage` is the text in the form in which the word filter checks it. */
  sendChatMessage: (
    line: Participant & { message: string; verifyMessage: string },
    answer: (answer: ChatAnswer) => void,
  ) => void;
  closeLiveRoom: (nothing: object, answer: () => void) => void;
}

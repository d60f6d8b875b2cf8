// The events of a live room's socket.

export interface Speaker {
  name: string;
  avatarUrl: string;
}

/** The query of the handshake. */
export interface Handshake extends Speaker {
  /** The shop service's; left out when there is none. */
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
  User: Speaker & { id: number };
  giftObj: { name: string; images: string; num: number };
}

/** `state` 1 is accepted; -1 and -2 are refusals with a `reason`. */
export interface ChatAnswer {
  state: number;
  reason?: string;
}

/** What the service tells a room, with each event's payload. */
export interface RoomEvents {
  /** Follows every connection. */
  conn: RoomCounts;
  massSend: LiveChatRecord & RoomCounts;
  enterNoticeMessage: { name: string } & RoomCounts;
  /** JSON text of `Pins`. */
  productChangeNoticeMessage: { content: string };
  /** JSON text of a `GiftNotice`. */
  giveGiftNoticeMessage: { content: string };
  /** JSON texts of `LiveChatRecord`s, the latest first. */
  history: { msgArr?: string[] };
  getlikeNum: { likeNum: number };
  /** `state` -9: the room is closed. */
  failureMessage: { state: number; reason?: string; message?: string };
}

/** What people in a room send. */
export interface GuestEvents {
  sendEnterNotice: (guest: Speaker) => void;
  getHisMessage: () => void;
  giveLikeNum: (likes: { num: number }) => void;
  /** `verifyMessage` is the text as the word filter reads it. */
  sendChatMessage: (
    line: Speaker & { message: string; verifyMessage: string },
    answer: (answer: ChatAnswer) => void,
  ) => void;
  closeLiveRoom: (nothing: object, answer: () => void) => void;
}

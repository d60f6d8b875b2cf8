import type {
  ChatImage,
  ChatMember,
  Conversation,
  ConversationPage,
  CustomElem,
  GroupTipsElem,
  ImageElem,
  ImMessage,
  SoundElem,
  VideoElem,
} from './chatProtocol';

type Reader<Value> = (value: unknown) => Value;

const text: Reader<string | undefined> = (value) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

const number: Reader<number | undefined> = (value) => {
  const read = typeof value === 'string' && value ? Number(value) : value;
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined;
};

/** Reads a group id; the SDK sends the text "null" for messages outside of groups. */
const groupID: Reader<string | undefined> = (value) => (value === 'null' ? undefined : text(value) || undefined);

const flag: Reader<boolean> = (value) => value === true;

/** Replaces a missing or invalid field with a default. */
const or =
  <Value>(read: Reader<Value | undefined>, fallback: Value): Reader<Value> =>
  (value) =>
    read(value) ?? fallback;

const list =
  <Item>(read: Reader<Item | undefined>): Reader<Item[]> =>
  (value) =>
    Array.isArray(value) ? value.map(read).filter((item) => item !== undefined) : [];

/** Validates the fields of a record. Missing ones without a default stay missing, so that records can be merged. */
const record =
  <Shape>(readers: { [Name in keyof Shape]-?: Reader<Shape[Name]> }): Reader<Shape | undefined> =>
  (value) => {
    if (!value || typeof value !== 'object' || Array.isArray(value)) return undefined;
    const source = value as Record<string, unknown>;
    const fields = Object.entries<Reader<unknown>>(readers).map(([name, read]) => [name, read(source[name])]);
    return Object.fromEntries(fields.filter(([, field]) => field !== undefined)) as Shape;
  };

const member = record<ChatMember>({ userID: or(text, ''), nickName: text, faceUrl: text, role: number });

const message = record<ImMessage>({
  msgID: or(text, ''),
  seq: number,
  elemType: or(number, 0),
  timestamp: or(number, 0),
  userID: text,
  groupID,
  sender: or(text, ''),
  nickName: text,
  faceUrl: text,
  isSelf: flag,
  status: number,
  progress: number,
  textElem: record({ text: or(text, '') }),
  customElem: record<CustomElem>({ data: or(text, ''), desc: or(text, ''), extension: or(text, '') }),
  imageElem: record<ImageElem>({
    path: text,
    imageList: list(
      record<ChatImage>({
        type: or(number, 0),
        url: text,
        localUrl: text,
        width: or(number, 0),
        height: or(number, 0),
      }),
    ),
  }),
  soundElem: record<SoundElem>({ path: text, url: text, localUrl: text, duration: or(number, 0) }),
  videoElem: record<VideoElem>({
    videoPath: text,
    videoUrl: text,
    localVideoUrl: text,
    snapshotPath: text,
    snapshotUrl: text,
    localSnapshotUrl: text,
    snapshotWidth: number,
    snapshotHeight: number,
    duration: number,
  }),
  groupTipsElem: record<GroupTipsElem>({
    type: or(number, 0),
    opMember: or(member, { userID: '' }),
    memberList: list(member),
    groupChangeInfoList: list(record({ value: or(text, '') })),
  }),
});

/** Validates a message, as other users' apps may send anything. Returns undefined for messages without an id. */
export function readMessage(value: unknown) {
  const read = message(value);
  return read?.msgID ? read : undefined;
}

export const readMessages = list(readMessage);

export const readConversation = record<Conversation>({
  conversationID: or(text, ''),
  userID: text,
  groupID,
  showName: or(text, ''),
  faceUrl: text,
  lastMessage: readMessage,
  unreadCount: or(number, 0),
  isPinned: flag,
});

export const readConversations = list(readConversation);

export const readConversationPage = record<ConversationPage>({
  conversationList: readConversations,
  nextSeq: or(text, '0'),
  isFinished: flag,
});

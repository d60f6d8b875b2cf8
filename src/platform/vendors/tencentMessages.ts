import type { Message } from '@tencentcloud/chat';
import { openFile } from '../files/files';
import { getFileType } from '../files/fileTypes';
import { ignoreError } from '../ignoreError';
import { emit } from './chatListeners';
import { addressOf, fetchMedia, forgetFetchedMedia, measurePicture } from './chatMedia';
import type { ChatDownload, ChatKit, ChatTarget, CreatedMessage, ImMessage } from './chatProtocol';
import { answer, patiently, type Sdk, settled } from './tencentLogin';
import { toMessage } from './tencentRecords';

const INVALID_PARAMETERS = { code: 6017, desc: 'No such message' };

/** The messages that the app has been given. The SDK forgets its own with each sign-out. */
const known = new Map<string, ImMessage>();
/** What sends each created message. */
const drafts = new Map<string, () => Promise<Message>>();
let owner = '';

/** The app keeps a user's messages through new sign-ins. */
export function keepMessagesOf(userID: string) {
  if (userID === owner) return;
  owner = userID;
  known.clear();
  drafts.clear();
  forgetFetchedMedia();
}

export function read(message: Message) {
  const shown = toMessage(message);
  if (shown) known.set(shown.msgID, shown);
  return shown;
}

interface Recipient {
  to: string;
  conversationType: never;
  /** Hears the share of a file that has gone out. */
  onProgress(share: number): void;
}

/** `own` is what only this device knows of the message. Who is just being signed in need not press again. */
async function create(
  { receiver, groupID }: Required<ChatTarget>,
  build: (chats: Sdk, to: Recipient) => Message,
  own: Partial<ImMessage> = {},
) {
  await settled();
  return answer((chats): CreatedMessage => {
    const onProgress = (share: number) => emit('onSendMessageProgress', messageInfo, Math.floor(share * 99));
    const conversationType = (groupID ? 'GROUP' : 'C2C') as never;
    const message = build(chats, { to: groupID || receiver, conversationType, onProgress });
    const messageInfo = { ...read(message)!, ...own };
    drafts.set(message.ID, async () => {
      onProgress(0);
      return (await chats.sendMessage(message)).data.message;
    });
    return { id: message.ID, messageInfo };
  });
}

/** A file as the SDK takes it from React Native; videos last seconds there, and sounds milliseconds. */
async function fileOf(path: string, extension: string, about: object) {
  const uri = addressOf(path);
  const { size } = await openFile(uri);
  return { uri, fileName: uri.split('/').pop(), fileSize: size, type: getFileType(extension), ...about };
}

const endOf = (path: string) => /\.(\w+)$/.exec(path)?.[1] ?? 'jpg';

/** Where a chat's history goes on: a group's by number, a person's by time, in seconds that may hold several messages. */
const placeBefore = ({ groupID, timestamp, seq = 0 }: ImMessage): { time?: number; sequence?: number } =>
  groupID ? { sequence: seq - 1 } : { time: timestamp + 1 };

/** The SDK gives pages of its own size, oldest first. */
const getHistory = (conversationID: string, count: number, lastMsgID: string | null) =>
  answer(async (chats) => {
    const last = known.get(String(lastMsgID));
    let place = last && placeBefore(last);
    let page: ImMessage[] = [];
    // Before a group's first message comes none: 0 would ask for the newest ones.
    while (page.length < count && place?.sequence !== 0) {
      const { data } = await patiently(() => chats.getMessageListHopping({ conversationID, ...place }));
      page.push(...(data.messageList as Message[]).flatMap((message) => read(message) ?? []).reverse());
      page = page.slice(page.findIndex(({ msgID }) => msgID === lastMsgID) + 1);
      if (data.isCompleted) break;
      place = { time: data.nextMessageTime, sequence: data.nextMessageSeq };
    }
    return page;
  });

export const messages: Pick<
  ChatKit,
  | `create${'Text' | 'Custom' | 'Image' | 'Sound' | 'Video'}Message`
  | 'sendMessage'
  | `get${'C2C' | 'Group'}HistoryMessageList`
  | 'getMessageOnlineUrl'
  | 'downloadMessage'
> = {
  createTextMessage: (text, target) =>
    create(target, (chats, to) => chats.createTextMessage({ ...to, payload: { text } })),
  createCustomMessage: ({ data, desc, extension }, target) =>
    create(target, (chats, to) =>
      chats.createCustomMessage({ ...to, payload: { data, description: desc, extension } }),
    ),
  async createImageMessage(path, target) {
    const size = await measurePicture(path).catch(ignoreError);
    if (!size) return { ...INVALID_PARAMETERS, desc: 'Not a picture' };
    const file = await fileOf(path, endOf(path), size);
    return create(target, (chats, to) => chats.createImageMessage({ ...to, payload: { file } }), {
      imageElem: { path, imageList: [{ type: 0, localUrl: path, ...size }] },
    });
  },
  async createSoundMessage(path, duration, target) {
    // The SDK drops what is left of a second.
    const file = await fileOf(path, 'm4a', { duration: Math.round(duration) * 1000 });
    return create(target, (chats, to) => chats.createAudioMessage({ ...to, payload: { file } }), {
      soundElem: { path, duration },
    });
  },
  async createVideoMessage(videoPath, type, duration, snapshotPath, target) {
    const size = await measurePicture(snapshotPath).catch(ignoreError);
    const file = await fileOf(videoPath, type, { duration, ...size });
    return create(target, (chats, to) => chats.createVideoMessage({ ...to, payload: { file } }), {
      videoElem: { videoPath, duration, snapshotPath, snapshotWidth: size?.width, snapshotHeight: size?.height },
    });
  },
  async sendMessage({ id }) {
    const send = drafts.get(id);
    drafts.delete(id);
    return send ? answer(async () => read(await send())!) : INVALID_PARAMETERS;
  },
  getC2CHistoryMessageList: (userID, ...page) => getHistory(`C2C${userID}`, ...page),
  getGroupHistoryMessageList: (groupID, ...page) => getHistory(`GROUP${groupID}`, ...page),
  async getMessageOnlineUrl(msgID) {
    const message = known.get(msgID);
    return message ? { code: 0, data: message } : INVALID_PARAMETERS;
  },
  async downloadMessage(msgID, _messageType, imageType, isSnapshot) {
    const message = known.get(msgID);
    const report = (download: ChatDownload) => emit('onMessageDownloadProgressCallback', download);
    const { code, data } = await answer(() => message && fetchMedia(message, imageType, isSnapshot, report));
    return code || data ? { code } : INVALID_PARAMETERS;
  },
};

import type { Message } from '@tencentcloud/chat';
import { openFile } from '../files/files';
import { getFileType } from '../files/fileTypes';
import { getLocalPath } from '../files/localPath';
import { reportError } from '../reportError';
import { emit } from './chatListeners';
import { fetchMedia, forgetFetchedMedia, measurePicture } from './chatMedia';
import type { ChatDownload, ChatKit, ChatTarget, CreatedMessage, ImMessage } from './chatProtocol';
import { answer, inTurn, patiently, type Sdk, settled } from './tencentLogin';
import { toMessage } from './tencentRecords';
import { abortUploads } from './TencentUpload';

const INVALID_PARAMETERS = { code: 6017, desc: 'No such message' };

/** All messages given to the app, by id. The SDK forgets its own at each sign-out. */
const known = new Map<string, ImMessage>();
/** For each created message, the function that sends it. */
const drafts = new Map<string, () => Promise<Message>>();
/** A promise for each message being sent; resolves when sending has succeeded or failed. */
const sending = new Set<Promise<unknown>>();
let owner = '';

/**
 * Clears the message cache if the user has changed; the same user's stay valid after signing in again. The next
 * sign-in waits for messages that are being sent, as the SDK would send them as the new user.
 */
export function keepMessagesOf(userID: string) {
  if (userID === owner) return;
  owner = userID;
  abortUploads(inTurn(() => Promise.all(sending)));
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
  /** Called with the uploaded share of the message's file. */
  onProgress(share: number): void;
}

/**
 * Creates a message. `own` contains data that only this device has. If the user is just being signed in, this waits, so
 * that nobody has to press again.
 */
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
      const sent = chats.sendMessage(message);
      const end = sent.catch(reportError).finally(() => sending.delete(end));
      sending.add(end);
      return (await sent).data.message;
    });
    return { id: message.ID, messageInfo };
  });
}

/**
 * Prepares a file as the SDK expects it from React Native; lengths are in seconds for videos and in milliseconds for
 * voice messages.
 */
async function fileOf(path: string, extension: string, about: object) {
  const uri = getLocalPath(path);
  const { size } = await openFile(uri);
  return { uri, fileName: uri.split('/').pop(), fileSize: size, type: getFileType(extension), ...about };
}

const endOf = (path: string) => /\.(\w+)$/.exec(path)?.[1] ?? 'jpg';

/**
 * Where the history before a message continues: by sequence number in groups, and by time in one-to-one chats, where
 * several messages may share a second.
 */
const placeBefore = ({ groupID, timestamp, seq = 0 }: ImMessage): { time?: number; sequence?: number } =>
  groupID ? { sequence: seq - 1 } : { time: timestamp + 1 };

/** Loads earlier messages. The SDK chooses the size of its pages and sorts them oldest first. */
const getHistory = (conversationID: string, count: number, lastMsgID: string | null) =>
  answer(async (chats) => {
    const last = known.get(String(lastMsgID));
    let place = last && placeBefore(last);
    let page: ImMessage[] = [];
    // Stops at a group's first message, as the sequence number 0 would request the newest ones.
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
    const size = await measurePicture(path).catch(reportError);
    if (!size) return { ...INVALID_PARAMETERS, desc: 'Not a picture' };
    const file = await fileOf(path, endOf(path), size);
    return create(target, (chats, to) => chats.createImageMessage({ ...to, payload: { file } }), {
      imageElem: { path, imageList: [{ type: 0, localUrl: path, ...size }] },
    });
  },
  async createSoundMessage(path, duration, target) {
    // Rounded here, since the SDK would drop the fraction of a second.
    const file = await fileOf(path, 'm4a', { duration: Math.round(duration) * 1000 });
    return create(target, (chats, to) => chats.createAudioMessage({ ...to, payload: { file } }), {
      soundElem: { path, duration },
    });
  },
  async createVideoMessage(videoPath, type, duration, snapshotPath, target) {
    const size = await measurePicture(snapshotPath).catch(reportError);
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

import TencentCloudChat, { type Message } from '@tencentcloud/chat';
import { openFile } from '../files/files';
import { getLocalPath } from '../files/localPath';
import { fetchMedia, mediaTypeOf, reportUpload } from './chatMedia';
import { type ChatKit, type ImMessage, INVALID_PARAMETERS } from './chatProtocol';
import { ask, getUserID, loginEnded, patiently, type Sdk } from './tencentLogin';
import { toMessage } from './tencentRecords';

/** Prepares a file as the SDK expects it from React Native. */
async function fileOf(path = '', usualExtension: string, about: object) {
  const uri = getLocalPath(path);
  const { size } = await openFile(uri);
  return { uri, fileName: uri.split('/').pop(), fileSize: size, type: mediaTypeOf(path, usualExtension), ...about };
}

type CommonOptions = Omit<Parameters<Sdk['createTextMessage']>[0], 'payload'>;

/** Opens the message's file, if any, and returns the function that creates the SDK's message. */
async function prepare(
  sdk: Sdk,
  { elemType, textElem, customElem, imageElem, soundElem, videoElem }: ImMessage,
): Promise<(options: CommonOptions) => Message> {
  if (imageElem) {
    const { width, height } = imageElem.imageList[0] ?? {};
    const file = await fileOf(imageElem.path, 'jpg', { width, height });
    return (options) => sdk.createImageMessage({ ...options, payload: { file } });
  }
  if (soundElem) {
    // In milliseconds, unlike a video's. The SDK would drop the fraction of a second instead of rounding.
    const duration = Math.round(soundElem.duration) * 1000;
    const file = await fileOf(soundElem.path, 'm4a', { duration });
    return (options) => sdk.createAudioMessage({ ...options, payload: { file } });
  }
  if (videoElem) {
    const { videoPath, duration, snapshotWidth: width, snapshotHeight: height } = videoElem;
    const file = await fileOf(videoPath, 'mp4', { duration, width, height });
    return (options) => sdk.createVideoMessage({ ...options, payload: { file } });
  }
  if (customElem) {
    const { data, desc: description, extension } = customElem;
    return (options) => sdk.createCustomMessage({ ...options, payload: { data, description, extension } });
  }
  if (textElem) return (options) => sdk.createTextMessage({ ...options, payload: { text: textElem.text } });
  throw new Error(`Messages of type ${elemType} cannot be sent`);
}

/** Sends a message. The SDK derives the id from the numbers given here, so a message sent again keeps its id. */
async function send(sdk: Sdk, message: ImMessage) {
  const { msgID, seq, userID, groupID } = message;
  const [clientTime, random] = msgID.split('-').map(Number);
  // In a record of their own, as the SDK's types lack these options.
  const numbers = { clientTime, random, clientSequence: seq };
  const sender = getUserID();
  const create = await prepare(sdk, message);
  // The login may have ended while the file was opened, and the SDK would send the message in the next user's name.
  if (getUserID() !== sender) throw loginEnded();
  const created = create({
    to: groupID ?? userID!,
    conversationType: groupID ? TencentCloudChat.TYPES.CONV_GROUP : TencentCloudChat.TYPES.CONV_C2C,
    ...numbers,
    onProgress: (share: number) => reportUpload(message, share),
  });
  return toMessage((await sdk.sendMessage(created)).data.message)!;
}

/**
 * Where the history before a message continues: in groups at the number before it, in one-to-one chats at the next
 * second, as the SDK could otherwise leave out messages of the same second.
 */
const placeBefore = ({ groupID, timestamp, seq = 0 }: ImMessage): { time?: number; sequence?: number } =>
  groupID ? { sequence: seq - 1 } : { time: timestamp + 1 };

/**
 * Loads earlier messages. The SDK chooses the size of its pages and sorts them oldest first. An empty page ends the
 * history: only expired messages can follow, perhaps thousands, and the SDK leaves them out.
 */
const getHistory = (conversationID: string, count: number, last?: ImMessage) =>
  ask(async (sdk) => {
    // Nothing precedes a group's first message, and the sequence number 0 would request the newest ones.
    if (last?.groupID && last.seq === 1) return [];
    let place = last && placeBefore(last);
    let page: ImMessage[] = [];
    let isComplete = false;
    while (page.length < count && !isComplete) {
      const { data } = await patiently(() => sdk.getMessageListHopping({ conversationID, ...place }));
      page.push(...(data.messageList as Message[]).flatMap((message) => toMessage(message) ?? []).reverse());
      // One-to-one chats first return newer messages, perhaps several pages, which are dropped once `last` has come.
      const lastIndex = page.findIndex(({ msgID }) => msgID === last?.msgID);
      if (lastIndex >= 0) page = page.slice(lastIndex + 1);
      isComplete = data.isCompleted || !data.messageList.length;
      place = { time: data.nextMessageTime, sequence: data.nextMessageSeq };
    }
    return page;
  });

export const messages = {
  sendMessage: (message) => ask((sdk) => send(sdk, message)),
  getC2CHistoryMessageList: (userID, ...page) => getHistory(`C2C${userID}`, ...page),
  getGroupHistoryMessageList: (groupID, ...page) => getHistory(`GROUP${groupID}`, ...page),
  async downloadMessage(message, imageType, isSnapshot) {
    // The SDK downloads nothing, but `ask` ends the call with the login and converts its errors.
    const { code, data: hasAddress } = await ask(() => fetchMedia(message, imageType, isSnapshot));
    return code === 0 && !hasAddress ? INVALID_PARAMETERS : { code };
  },
} satisfies Partial<ChatKit>;

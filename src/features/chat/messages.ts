import { currentLogin } from '#/net/session';
import { ignoreError } from '#/platform/ignoreError';
import { chat } from '#/platform/vendors/chat';
import {
  type ChatResult,
  type ChatTarget,
  type CreatedMessage,
  type CustomElem,
  type ImMessage,
  MessageElemType,
  MessageStatus,
} from '#/platform/vendors/chatProtocol';
import { updateC2CMessageList, updateGroupMessageList } from '#/store/slices/messageReducer';
import { store } from '#/store/store';
import { withSuccess, ofThisLogin } from './conversations';

interface Target {
  /** The peer's chat id, or the group's. */
  receiver?: string;
  groupID?: string;
  /** The message exists from here on, whatever becomes of its sending. */
  onCreated?: () => void;
}

interface Size {
  width?: number;
  height?: number;
}

/** The message as it goes out: from the current user, now. */
export function setUserInfoForMessage(message: ImMessage, id: string): ImMessage {
  const { Portrait, NickName, ChatUserID } = store.getState().omuReducer.userInfo;
  return {
    ...message,
    ...(ChatUserID && { faceUrl: Portrait, nickName: NickName, sender: ChatUserID }),
    timestamp: Math.ceil(Date.now() / 1000),
    isSelf: true,
    status: MessageStatus.sending,
    id,
  };
}

function withSize(message: ImMessage, { width, height }: Size): ImMessage {
  const path = message.imageElem?.path;
  if (!width || !height) return message;
  return { ...message, imageElem: { path, imageList: [{ localUrl: path, type: 0, width, height }] } };
}

/** Sends a created message and keeps what has become of it in its chat. Tells whether it has arrived. */
export async function sendMessage({
  createdMessageData: { id, messageInfo },
  receiver = '',
  groupID = '',
  ...size
}: { createdMessageData: CreatedMessage } & Omit<Target, 'onCreated'> & Size) {
  if (!messageInfo) return false;
  const login = currentLogin();
  const message = withSize(setUserInfoForMessage(messageInfo, id), size);
  const sent = await chat.sendMessage({ id, receiver, groupID }).catch(ignoreError);
  if (!login.isCurrent()) return false;
  const isSent = sent?.code === 0 && !!sent.data;
  const outcome: ImMessage = isSent
    ? { ...sent.data!, progress: 100 }
    : { ...message, status: MessageStatus.failed, progress: 100 };
  store.dispatch(
    groupID
      ? updateGroupMessageList({ groupID, message: outcome })
      : updateC2CMessageList({ chatUserId: receiver, message: outcome }),
  );
  return isSent;
}

async function send(
  create: (target: Required<ChatTarget>) => Promise<ChatResult<CreatedMessage>>,
  { onCreated, receiver = '', groupID = '', ...size }: Target & Size,
  adapt = (created: CreatedMessage) => created,
) {
  const target = { receiver, groupID };
  const { code, data } = await create(target);
  if (code !== 0 || !data) return false;
  onCreated?.();
  return sendMessage({ createdMessageData: adapt(data), ...target, ...size });
}

// Each of these completes when the message has arrived, with true, or has failed. Nothing is sent when the SDK
// cannot create it.

export const createTextMessage = ({ text = '', ...target }: Target & { text?: string }) =>
  send((to) => chat.createTextMessage(text, to), target);

export const createImageMessage = ({ path, ...target }: Target & Size & { path: string }) =>
  send((to) => chat.createImageMessage(path, to), target);

interface Video extends Target {
  videoFilePath: string;
  /** The file's extension. */
  type?: string;
  /** In seconds. */
  duration?: number;
  snapshotPath: string;
  snapshotWidth?: number;
  snapshotHeight?: number;
}

export const createVideoMessage = ({
  videoFilePath,
  type = 'mp4',
  duration = 0,
  snapshotPath,
  snapshotWidth,
  snapshotHeight,
  ...target
}: Video) =>
  send(
    (to) => chat.createVideoMessage(videoFilePath, type, duration, snapshotPath, to),
    target,
    ({ id, messageInfo }) => ({
      id,
      messageInfo: messageInfo && {
        ...messageInfo,
        videoElem: { ...messageInfo.videoElem, snapshotWidth, snapshotHeight },
      },
    }),
  );

/** `duration` in seconds. */
export const createSoundMessage = ({
  soundPath,
  duration,
  ...target
}: Target & { soundPath: string; duration: number }) =>
  send((to) => chat.createSoundMessage(soundPath, duration, to), target);

export const createCustomMessage = ({
  data = '',
  desc = '',
  extension = '',
  ...target
}: Target & Partial<CustomElem>) => send((to) => chat.createCustomMessage({ data, desc, extension }, to), target);

interface HistoryQuery {
  /** The peer. */
  userID: string;
  count: number;
  lastMsgID?: string | null;
}

/** Messages older than `lastMsgID`, newest first. Has no `success`: callers look at `code`. */
export const getC2CHistoryMessageList = ({ userID, count, lastMsgID = 'null' }: HistoryQuery) =>
  ofThisLogin(chat.getC2CHistoryMessageList(userID, count, lastMsgID));

/** The message with the addresses of its media. */
export const getMessageOnlineUrl = (msgID: string) => withSuccess(chat.getMessageOnlineUrl(msgID));

interface Download {
  msgID?: string;
  messageType?: number;
  /** 0 full size, 1 thumbnail, 2 large. */
  imageType?: number;
  /** Of a video only its picture. */
  isSnapshot?: boolean;
}

export const downloadMessage = ({
  msgID = '',
  messageType = MessageElemType.V2TIM_ELEM_TYPE_IMAGE,
  imageType = 0,
  isSnapshot = false,
}: Download) => withSuccess(chat.downloadMessage(msgID, messageType, imageType, isSnapshot));

export const clearC2CHistoryMessage = (userID: string) => withSuccess(chat.clearC2CHistoryMessage(userID));

export const onAddAdvancedMsgListener = chat.addListener;
export const onRemoveAdvancedMsgListener = chat.removeListener;

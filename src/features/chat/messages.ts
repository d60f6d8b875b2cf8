import { currentLogin } from '#/net/session';
import { reportError } from '#/platform/reportError';
import { chat } from '#/platform/chat/chat';
import {
  type ChatResult,
  type ChatTarget,
  type CreatedMessage,
  type CustomElem,
  type ImMessage,
  MessageElemType,
  MessageStatus,
} from '#/platform/chat/chatProtocol';
import { updateC2CMessageList, updateGroupMessageList } from '#/store/slices/messageReducer';
import { store } from '#/store/store';
import { withSuccess, ofThisLogin } from './conversations';

interface Target {
  /** Chat id of the recipient, or id of the group. */
  receiver?: string;
  groupID?: string;
  /** Called when the message has been created, before it is sent. */
  onCreated?: () => void;
}

interface Size {
  width?: number;
  height?: number;
}

/** Fills in the current user as sender and the current time. */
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

/** Sends a created message and stores the result in its chat. Resolves with whether the message was delivered. */
export async function sendMessage({
  createdMessageData: { id, messageInfo },
  receiver = '',
  groupID = '',
  ...size
}: { createdMessageData: CreatedMessage } & Omit<Target, 'onCreated'> & Size) {
  if (!messageInfo) return false;
  const login = currentLogin();
  const message = withSize(setUserInfoForMessage(messageInfo, id), size);
  const sent = await chat.sendMessage({ id, receiver, groupID }).catch(reportError);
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

// Each of these functions creates and sends a message, and resolves with whether it was delivered. Nothing is sent if
// the SDK cannot create the message.

export const createTextMessage = ({ text = '', ...target }: Target & { text?: string }) =>
  send((to) => chat.createTextMessage(text, to), target);

export const createImageMessage = ({ path, ...target }: Target & Size & { path: string }) =>
  send((to) => chat.createImageMessage(path, to), target);

interface Video extends Target {
  videoFilePath: string;
  /** Extension of the file. */
  type?: string;
  /** Length in seconds. */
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

/** `duration` is in seconds. */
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
  /** Chat id of the other user. */
  userID: string;
  count: number;
  lastMsgID?: string | null;
}

/** Returns messages older than `lastMsgID`, newest first, without `success`; callers check `code`. */
export const getC2CHistoryMessageList = ({ userID, count, lastMsgID = 'null' }: HistoryQuery) =>
  ofThisLogin(chat.getC2CHistoryMessageList(userID, count, lastMsgID));

/** Loads a message with the addresses of its media files. */
export const getMessageOnlineUrl = (msgID: string) => withSuccess(chat.getMessageOnlineUrl(msgID));

interface Download {
  msgID?: string;
  messageType?: number;
  /** Size of the picture: 0 full size, 1 thumbnail, 2 large. */
  imageType?: number;
  /** Downloads only the thumbnail of a video. */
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

import { type CustomElem, type ImMessage, MessageElemType } from '#/platform/chat/chatProtocol';
import { isArrived } from '#/store/slices/messageLists';
import { store } from '#/store/store';
import { chatOfGroup, chatWithPerson } from './heldChats';
import { sendMessage } from './messages';

const {
  V2TIM_ELEM_TYPE_TEXT: TEXT,
  V2TIM_ELEM_TYPE_CUSTOM: CUSTOM,
  V2TIM_ELEM_TYPE_IMAGE: IMAGE,
  V2TIM_ELEM_TYPE_SOUND: SOUND,
  V2TIM_ELEM_TYPE_VIDEO: VIDEO,
} = MessageElemType;

/** Chat id of the recipient, or id of the group. */
export type ChatTarget = { receiver: string } | { groupID: string };

type Content = Pick<ImMessage, 'elemType' | 'textElem' | 'customElem' | 'imageElem' | 'soundElem' | 'videoElem'>;

/** Names the user as the sender of a new message. */
function setUserInfoForMessage(message: Omit<ImMessage, 'sender'>): ImMessage {
  const { Portrait, NickName, ChatUserID = '' } = store.getState().omuReducer.userInfo;
  return { ...message, sender: ChatUserID, nickName: NickName, faceUrl: Portrait, isSelf: true };
}

/** Creates a message with its final id and sends it. Resolves with whether it was delivered. */
function send(content: Content, target: ChatTarget) {
  const now = Date.now();
  const chat = 'groupID' in target ? chatOfGroup(target.groupID) : chatWithPerson(target.receiver);
  const newest = chat.getMessages().find(isArrived);
  const message = setUserInfoForMessage({
    ...content,
    ...('groupID' in target ? target : { userID: target.receiver }),
    // Seconds and a random number of 32 bits, by which the service recognises a message that is sent again.
    msgID: `${Math.floor(now / 1000)}-${Math.floor(Math.random() * 2 ** 32)}`,
    // The service sorts messages of the same second by this number of 31 bits.
    seq: now % 2 ** 31,
    // If the phone's clock is slow, the message would otherwise appear above older ones.
    timestamp: Math.max(Math.ceil(now / 1000), (newest?.timestamp ?? 0) + 1),
  });
  return sendMessage(message);
}

export const createTextMessage = ({ text, ...target }: ChatTarget & { text: string }) =>
  send({ elemType: TEXT, textElem: { text } }, target);

export const createCustomMessage = ({ data, desc, extension, ...target }: ChatTarget & CustomElem) =>
  send({ elemType: CUSTOM, customElem: { data, desc, extension } }, target);

export interface PictureToSend {
  path: string;
  width: number;
  height: number;
}

export const createImageMessage = ({ path, width, height, ...target }: ChatTarget & PictureToSend) =>
  send({ elemType: IMAGE, imageElem: { path, imageList: [{ type: 0, localUrl: path, width, height }] } }, target);

export interface Recording {
  soundPath: string;
  /** The recording's length in seconds. */
  duration: number;
}

export const createSoundMessage = ({ soundPath: path, duration, ...target }: ChatTarget & Recording) =>
  send({ elemType: SOUND, soundElem: { path, duration } }, target);

export interface VideoToSend {
  videoFilePath: string;
  /** The video's length in seconds. */
  duration: number;
  snapshotPath: string;
  snapshotWidth: number;
  snapshotHeight: number;
}

export const createVideoMessage = ({
  videoFilePath: videoPath,
  duration,
  snapshotPath,
  snapshotWidth,
  snapshotHeight,
  ...target
}: ChatTarget & VideoToSend) =>
  send({ elemType: VIDEO, videoElem: { videoPath, duration, snapshotPath, snapshotWidth, snapshotHeight } }, target);

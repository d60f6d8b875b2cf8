import { currentLogin } from '#/net/session';
import { chat } from '#/platform/chat/chat';
import { type ImMessage, MessageStatus } from '#/platform/chat/chatProtocol';
import { reportError } from '#/platform/reportError';
import { updateC2CMessageList, updateGroupMessageList } from '#/store/slices/messageReducer';
import { store } from '#/store/store';
import { repeatIfLost } from './attemptInChats';
import { ask } from './enterChats';

/** Adds a message to its chat, or merges it into the message with its id. */
export function storeMessage(message: ImMessage) {
  const { groupID, userID: chatUserId } = message;
  if (groupID) store.dispatch(updateGroupMessageList({ groupID, message }));
  else if (chatUserId) store.dispatch(updateC2CMessageList({ chatUserId, message }));
}

/** Keeps the paths of the user's own files, which the service does not know. */
const withOwnFiles = ({ imageElem, soundElem, videoElem }: ImMessage, sent: ImMessage): ImMessage => ({
  ...sent,
  ...(sent.imageElem && { imageElem: { ...imageElem, ...sent.imageElem } }),
  ...(sent.soundElem && { soundElem: { ...soundElem, ...sent.soundElem } }),
  ...(sent.videoElem && { videoElem: { ...videoElem, ...sent.videoElem } }),
});

/**
 * Sends a new message, or one that has failed before. The chat shows the message at once, and later whether it was
 * delivered. Resolves with whether it was.
 */
export async function sendMessage(created: ImMessage) {
  const login = currentLogin();
  const message = { ...created, status: MessageStatus.sending, progress: 0 };
  storeMessage(message);
  // The service stores messages with the same id only once.
  const sent = await repeatIfLost(() => ask(() => chat.sendMessage(message))).catch(reportError);
  if (!login.isCurrent()) return false;
  const delivered = sent?.success ? sent.data : undefined;
  storeMessage({
    ...(delivered ? withOwnFiles(message, delivered) : { ...message, status: MessageStatus.failed }),
    progress: 100,
  });
  return !!delivered;
}

/** Asks for the messages before `last`, newest first, or for the newest ones. */
export interface HistoryPage {
  count: number;
  last?: ImMessage;
}

export const getC2CHistoryMessageList = ({ userID, count, last }: HistoryPage & { userID: string }) =>
  ask(() => chat.getC2CHistoryMessageList(userID, count, last));

interface Download {
  message: ImMessage;
  /** Size of the picture: 0 full size, 1 thumbnail, 2 large; messages number them differently. */
  imageType?: number;
  /** Downloads only the thumbnail of a video. */
  isSnapshot?: boolean;
}

export const downloadMessage = ({ message, imageType = 0, isSnapshot = false }: Download) =>
  ask(() => chat.downloadMessage(message, imageType, isSnapshot));

export const clearC2CHistoryMessage = (userID: string) => ask(() => chat.clearC2CHistoryMessage(userID));

import axios from 'axios';
import { sandboxAddress } from '../connections/sandboxAddress';
import { openFile } from '../files/files';
import { getLocalPath } from '../files/localPath';
import { addListener, emit } from './chatListeners';
import { fetchMedia, mediaTypeOf, reportUpload } from './chatMedia';
import {
  type ChatKit,
  type ChatResult,
  CONNECTION_LOST,
  type ImMessage,
  INVALID_PARAMETERS,
  NOT_SIGNED_IN,
} from './chatProtocol';
import { readConversation, readConversationPage, readConversations, readMessage, readMessages } from './chatRecords';
import { type ChatEvent, openLine, type ServiceCalls } from './chatSocket';

let line: ReturnType<typeof openLine> | undefined;

/** Returns a method that calls the service. `reader` validates the answer's `data`, which other users have sent. */
const ask = <Name extends keyof ServiceCalls>(name: Name, reader?: (value: unknown) => unknown) =>
  (async (...args: Parameters<ServiceCalls[Name]>) => {
    const result: ChatResult = line ? await line.call(name, ...args) : NOT_SIGNED_IN;
    return reader ? { ...result, data: reader(result.data) } : result;
  }) as ServiceCalls[Name];

function logout() {
  line?.close();
  line = undefined;
}

function loseLogin() {
  logout();
  emit('onKickedOffline');
}

function onEvent({ event, args }: ChatEvent) {
  if (event === 'onKickedOffline') return loseLogin();
  if (event === 'onRecvNewMessage') {
    const message = readMessage(args[0]);
    if (message) emit(event, message);
  } else if (event === 'onConversationChanged') {
    emit(event, readConversations(args[0]));
  } else {
    // TypeScript cannot match the arguments with the event's type.
    emit(event, ...(args as never));
  }
}

/** Uploads a file and resolves with its address; `onProgress` receives the uploaded share. */
async function uploadMedia(path: string, usualExtension: string, onProgress: (share: number) => void) {
  const { size, read } = await openFile(getLocalPath(path));
  const { data } = await axios.post<{ url: string }>(`${sandboxAddress}/chat/media`, await read(0, size), {
    headers: { 'Content-Type': mediaTypeOf(path, usualExtension) },
    onUploadProgress: ({ loaded }) => onProgress(Math.min(1, loaded / size)),
  });
  return data.url;
}

/** Uploads a message's files and returns the message with their addresses in place of their paths. */
async function upload(message: ImMessage, onProgress: (share: number) => void): Promise<ImMessage> {
  const { imageElem, soundElem, videoElem } = message;
  if (imageElem?.path) {
    const url = await uploadMedia(imageElem.path, 'jpg', onProgress);
    const imageList = imageElem.imageList.map(({ type, width, height }) => ({ type, width, height, url }));
    return { ...message, imageElem: { imageList } };
  }
  if (soundElem?.path) {
    const { path, duration } = soundElem;
    return { ...message, soundElem: { duration, url: await uploadMedia(path, 'm4a', onProgress) } };
  }
  if (videoElem?.videoPath) {
    const { videoPath, snapshotPath, ...about } = videoElem;
    const snapshotUrl = snapshotPath && (await uploadMedia(snapshotPath, 'jpg', () => {}));
    return {
      ...message,
      videoElem: { ...about, snapshotUrl, videoUrl: await uploadMedia(videoPath, 'mp4', onProgress) },
    };
  }
  return message;
}

/** The sandbox's chat service, over a WebSocket. The user is signed in as long as the socket is open. */
export const chat: ChatKit = {
  async login(userID, userSig) {
    logout();
    const own = openLine(onEvent, loseLogin);
    line = own;
    const result = await own.call('login', userID, userSig);
    if (result.code === 0) emit('onConnectSuccess');
    // Not `logout()`, which could end a newer login.
    else own.close();
    return result;
  },
  logout,
  addListener,

  getConversationList: ask('getConversationList', readConversationPage),
  getConversation: ask('getConversation', readConversation),
  deleteConversation: ask('deleteConversation'),
  pinConversation: ask('pinConversation'),
  getTotalUnreadMessageCount: ask('getTotalUnreadMessageCount'),

  async sendMessage(message) {
    // The login may end during the upload. The next user must neither send the message nor hear of it.
    const own = line;
    const uploaded = await upload(message, (share) => {
      if (line === own) reportUpload(message, share);
    });
    const result: ChatResult = own ? await own.call('sendMessage', uploaded) : NOT_SIGNED_IN;
    return { ...result, data: readMessage(result.data) };
  },
  getC2CHistoryMessageList: ask('getC2CHistoryMessageList', readMessages),
  getGroupHistoryMessageList: ask('getGroupHistoryMessageList', readMessages),
  markC2CMessageAsRead: ask('markC2CMessageAsRead'),
  markGroupMessageAsRead: ask('markGroupMessageAsRead'),
  clearC2CHistoryMessage: ask('clearC2CHistoryMessage'),
  clearGroupHistoryMessage: ask('clearGroupHistoryMessage'),
  async downloadMessage(message, imageType, isSnapshot) {
    try {
      return (await fetchMedia(message, imageType, isSnapshot)) ? { code: 0 } : INVALID_PARAMETERS;
    } catch {
      return CONNECTION_LOST;
    }
  },

  createGroup: ask('createGroup'),
  getJoinedGroupList: ask('getJoinedGroupList'),
  getGroupMemberList: ask('getGroupMemberList'),
  getGroupsInfo: ask('getGroupsInfo'),
  setGroupInfo: ask('setGroupInfo'),
  inviteUserToGroup: ask('inviteUserToGroup'),
  kickGroupMember: ask('kickGroupMember'),
  quitGroup: ask('quitGroup'),
};

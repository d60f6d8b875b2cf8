import {
  type ChatDownload,
  type ChatKit,
  ChatLoginStatus,
  type ChatResult,
  type ChatTarget,
  type CreatedMessage,
  type ImMessage,
  MessageElemType,
  MessageStatus,
} from './chatProtocol';
import { reportError } from '../reportError';
import { addListener, emit, listenToLogin, removeListener } from './chatListeners';
import { fetchMedia, forgetFetchedMedia, measurePicture } from './chatMedia';
import { readConversation, readConversationPage, readMessage, readMessages } from './chatRecords';
import { type ChatEvent, CONNECTION_LOST, openLine, type ServiceCalls } from './chatSocket';
import { uploadMedia } from './chatUploads';

const NOT_SIGNED_IN = 6014;
const INVALID_PARAMETERS = 6017;
const SIGNATURE_EXPIRED = 70001;

/** Milliseconds that a call waits for a lost connection, and after which a message counts as failed. */
const PATIENCE = { call: 5000, message: 30_000 };

/** A message that is not sent yet; `upload` returns it with the addresses of its uploaded files. */
interface Draft {
  message: ImMessage;
  upload(onProgress: (share: number) => void): Promise<Partial<ImMessage>>;
}

const drafts = new Map<string, Draft>();
let ownID = '';
let status: number = ChatLoginStatus.loggedOut;
let line: ReturnType<typeof openLine> | undefined;
let endLogin = (_result: ChatResult) => {};
/** Callbacks of calls that wait until the connection is back. */
const waiting = new Set<() => void>();

/** Resolves when the connection is back, when the time is up, or when the login has ended. */
const waitForLine = () =>
  new Promise<void>((resolve) => {
    const goOn = () => {
      clearTimeout(timer);
      waiting.delete(goOn);
      resolve();
    };
    const timer = setTimeout(goOn, PATIENCE.call);
    waiting.add(goOn);
  });

const stopWaiting = () => waiting.forEach((goOn) => goOn());

/** Calls the service; `reader` validates data that other users have sent. */
const ask = <Name extends keyof ServiceCalls>(name: Name, reader?: (value: unknown) => unknown) =>
  (async (...args: Parameters<ServiceCalls[Name]>) => {
    if (status !== ChatLoginStatus.loggedIn) await waitForLine();
    const result: ChatResult = line ? await line.call(name, ...args) : { code: NOT_SIGNED_IN };
    return reader ? { ...result, data: reader(result.data) } : result;
  }) as ServiceCalls[Name];

function disconnect(result: ChatResult = { code: CONNECTION_LOST }) {
  line?.close();
  line = undefined;
  status = ChatLoginStatus.loggedOut;
  drafts.clear();
  forgetFetchedMedia();
  endLogin(result);
}

function leave() {
  ownID = '';
  disconnect();
  stopWaiting();
}

function onEvent({ event, args }: ChatEvent) {
  if (event === 'onKickedOffline') leave();
  if (event === 'onRecvNewMessage') {
    const message = readMessage(args[0]);
    if (message) emit(event, message);
  } else if (event === 'onConversationChanged') {
    emit(
      event,
      args[0].map(readConversation).filter((conversation) => conversation !== undefined),
    );
  } else {
    emit(event, ...(args as never));
  }
}

function login(userID: string, userSig: string) {
  disconnect();
  ownID = userID;
  status = ChatLoginStatus.loggingIn;
  return new Promise<ChatResult>((resolve) => {
    endLogin = resolve;
    line = openLine(userID, userSig, {
      onEvent,
      onUp() {
        status = ChatLoginStatus.loggedIn;
        resolve({ code: 0 });
        emit('onConnectSuccess');
        stopWaiting();
      },
      onDown() {
        status = ChatLoginStatus.loggingIn;
        emit('onConnecting');
      },
      onRefused(result) {
        disconnect(result);
        if (result.code === SIGNATURE_EXPIRED) emit('onUserSigExpired');
      },
    });
  });
}

/** Creates a message of the user that is not sent yet. */
function draftMessage(sender: string, content: Pick<ImMessage, 'elemType'> & Partial<ImMessage>): ImMessage {
  const msgID = [sender, Date.now(), Math.random().toString(36).slice(2, 8)].join('-');
  return {
    msgID,
    id: msgID,
    timestamp: Math.ceil(Date.now() / 1000),
    sender,
    isSelf: true,
    status: MessageStatus.sending,
    ...content,
  };
}

function createMessage(
  content: Pick<ImMessage, 'elemType'> & Partial<ImMessage>,
  upload: Draft['upload'] = async () => ({}),
) {
  if (!line) return { code: NOT_SIGNED_IN };
  const message = draftMessage(ownID, content);
  drafts.set(message.msgID, { message, upload });
  return { code: 0, data: { id: message.msgID, messageInfo: message } satisfies CreatedMessage };
}

/** Sends a message, again after a lost connection. The service accepts each message id only once. */
async function deliver({ message, upload }: Draft, target: Required<ChatTarget>): Promise<ChatResult<ImMessage>> {
  const end = Date.now() + PATIENCE.message;
  const isOwn = () => message.sender === ownID;
  const report = (share: number) => isOwn() && emit('onSendMessageProgress', message, Math.floor(share * 99));
  report(0);
  const elements = await upload(report);
  while (isOwn()) {
    const result = await ask('deliverMessage', readMessage)({ ...message, ...elements }, target);
    if (result.code !== CONNECTION_LOST || Date.now() > end) return result;
  }
  return { code: NOT_SIGNED_IN };
}

/** Adds the paths of the user's own files to a sent message, as the service does not know them. */
const withOwnFiles = (sent: ImMessage, { imageElem, soundElem, videoElem }: ImMessage): ImMessage => ({
  ...sent,
  ...(sent.imageElem && { imageElem: { ...imageElem, ...sent.imageElem } }),
  ...(sent.soundElem && { soundElem: { ...soundElem, ...sent.soundElem } }),
  ...(sent.videoElem && { videoElem: { ...videoElem, ...sent.videoElem } }),
});

/** The chat service simulated by the sandbox, over a WebSocket. A login stays valid through lost connections. */
export const chat: ChatKit = {
  async initSDK(_appID, listener) {
    listenToLogin(listener);
    return { code: 0, data: true };
  },
  async unInitSDK() {
    listenToLogin({});
    return { code: 0 };
  },
  login,
  /** Does not wait for an answer, which would never come over a broken connection. */
  async logout() {
    line?.call('logout');
    leave();
    return { code: 0 };
  },
  getLoginStatus: async () => ({ code: 0, data: status }),
  addListener,
  removeListener,

  getConversationList: ask('getConversationList', readConversationPage),
  getConversation: ask('getConversation', readConversation),
  deleteConversation: ask('deleteConversation'),
  pinConversation: ask('pinConversation'),
  getTotalUnreadMessageCount: ask('getTotalUnreadMessageCount'),

  createTextMessage: async (text) =>
    createMessage({ elemType: MessageElemType.V2TIM_ELEM_TYPE_TEXT, textElem: { text } }),
  createCustomMessage: async (customElem) =>
    createMessage({ elemType: MessageElemType.V2TIM_ELEM_TYPE_CUSTOM, customElem }),
  async createImageMessage(path) {
    const size = await measurePicture(path).catch(reportError);
    if (!size) return { code: INVALID_PARAMETERS, desc: 'Not a picture' };
    const image = { type: 0, ...size };
    return createMessage(
      {
        elemType: MessageElemType.V2TIM_ELEM_TYPE_IMAGE,
        imageElem: { path, imageList: [{ ...image, localUrl: path }] },
      },
      async (onProgress) => ({
        imageElem: { imageList: [{ ...image, url: await uploadMedia(path, 'jpg', onProgress) }] },
      }),
    );
  },
  createSoundMessage: async (path, duration) =>
    createMessage(
      { elemType: MessageElemType.V2TIM_ELEM_TYPE_SOUND, soundElem: { path, duration } },
      async (onProgress) => ({ soundElem: { url: await uploadMedia(path, 'm4a', onProgress), duration } }),
    ),
  async createVideoMessage(videoPath, type, duration, snapshotPath) {
    const size = await measurePicture(snapshotPath).catch(reportError);
    const about = { duration, snapshotWidth: size?.width, snapshotHeight: size?.height };
    return createMessage(
      { elemType: MessageElemType.V2TIM_ELEM_TYPE_VIDEO, videoElem: { ...about, videoPath, snapshotPath } },
      async (onProgress) => ({
        videoElem: {
          ...about,
          snapshotUrl: size && (await uploadMedia(snapshotPath, 'jpg', () => {})),
          videoUrl: await uploadMedia(videoPath, type, onProgress),
        },
      }),
    );
  },
  async sendMessage({ id, ...target }) {
    const draft = drafts.get(id);
    if (!draft) return { code: INVALID_PARAMETERS, desc: 'No such message' };
    drafts.delete(id);
    const place = target.groupID ? { groupID: target.groupID } : { userID: target.receiver };
    const result = await deliver({ ...draft, message: { ...draft.message, ...place } }, target);
    return { ...result, data: result.data && withOwnFiles(result.data, draft.message) };
  },
  getC2CHistoryMessageList: ask('getC2CHistoryMessageList', readMessages),
  getGroupHistoryMessageList: ask('getGroupHistoryMessageList', readMessages),
  markC2CMessageAsRead: ask('markC2CMessageAsRead'),
  markGroupMessageAsRead: ask('markGroupMessageAsRead'),
  clearC2CHistoryMessage: ask('clearC2CHistoryMessage'),
  clearGroupHistoryMessage: ask('clearGroupHistoryMessage'),
  getMessageOnlineUrl: ask('getMessageOnlineUrl', readMessage),
  async downloadMessage(msgID, _messageType, imageType, isSnapshot) {
    const { code, data } = await chat.getMessageOnlineUrl(msgID);
    if (!data) return { code: code || INVALID_PARAMETERS };
    try {
      const report = (download: ChatDownload) => emit('onMessageDownloadProgressCallback', download);
      return { code: (await fetchMedia(data, imageType, isSnapshot, report)) ? 0 : INVALID_PARAMETERS };
    } catch {
      return { code: CONNECTION_LOST };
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

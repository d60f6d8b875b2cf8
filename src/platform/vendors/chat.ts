import TencentCloudChat, { type Conversation, type Message } from '@tencentcloud/chat';
import uploadPlugin from 'tim-upload-plugin';
import { ignoreError } from '../ignoreError';
import { openFile } from '../files/files';
import { getFileType } from '../files/fileTypes';
import { draftMessage } from './chatDrafts';
import { addressOf, fetchMedia, forgetFetchedMedia, measurePicture } from './chatMedia';
import {
  type ChatDownload,
  type ChatEvents,
  type ChatKit,
  type ChatListener,
  ChatLoginStatus,
  type ChatResult,
  type ChatTarget,
  GroupTipsType,
  type ImMessage,
  MessageElemType,
} from './chatProtocol';
import { toConversation, toGroup, toGroupMember, toMember, toMessage, toTencentID } from './tencentRecords';

type Sdk = ReturnType<typeof TencentCloudChat.create>;

const INVALID_PARAMETERS = 6017;
const CONNECTION_LOST = 9508;
/** The SDK itself waits for a login for ever. */
const LOGIN_PATIENCE = 15_000;

/** The SDK wants a recipient as soon as it creates a message, which is therefore done when it is sent. */
interface Draft {
  message: ImMessage;
  create(sdk: Sdk, target: { to: string; conversationType: never; onProgress: (share: number) => void }): Message;
}

let sdk: Sdk | undefined;
let ownID = '';
let status: number = ChatLoginStatus.loggedOut;
let ownListener: ChatListener = {};
const listeners = new Set<ChatListener>();
const drafts = new Map<string, Draft>();
/** Messages sent since the login keep the ids that the app knows them by; here are the SDK's. */
const sentAs = new Map<string, string>();

function emit<Name extends keyof ChatEvents>(event: Name, ...args: Parameters<ChatEvents[Name]>) {
  [ownListener, ...listeners].forEach((listener) =>
    (listener[event] as ((...values: typeof args) => void) | undefined)?.(...args),
  );
}

/** The SDK rejects where the app reads a code. */
async function answer<Data>(call: (sdk: Sdk) => Promise<Data> | Data): Promise<ChatResult<Data>> {
  if (!sdk) return { code: INVALID_PARAMETERS, desc: 'The SDK has not been started' };
  try {
    return { code: 0, data: await call(sdk) };
  } catch (error) {
    const { code, message } = error as { code?: number; message?: string };
    return { code: code || CONNECTION_LOST, desc: message };
  }
}

function read(message: Message) {
  const known = toMessage(message);
  const draftID = [...sentAs].find(([, id]) => id === message.ID)?.[0];
  return known && draftID ? { ...known, msgID: draftID, id: draftID } : known;
}

const readAll = (messages: Message[]) => messages.map(read).filter((message) => message !== undefined);

function forgetLogin() {
  status = ChatLoginStatus.loggedOut;
  ownID = '';
  drafts.clear();
  sentAs.clear();
  ends.clear();
  forgetFetchedMedia();
}

/** What has happened to a group, which comes among its messages. */
function tellOfGroup({ groupID, groupTipsElem }: ImMessage) {
  if (!groupID || !groupTipsElem) return;
  const { type, opMember, memberList } = groupTipsElem;
  if (type === GroupTipsType.invited) emit('onMemberInvited', groupID, opMember, memberList);
  if (type === GroupTipsType.kicked) emit('onMemberKicked', groupID, opMember, memberList);
}

/** Notices to one person about a group that is no longer theirs. */
const KICKED = 4;
const DISMISSED = 5;
const QUIT = 8;

function tellOfNotice({ payload, to }: Message) {
  const groupID = payload.groupProfile?.groupID ?? to;
  const operator = toMember({ userID: payload.operatorID });
  if (payload.operationType === KICKED) emit('onMemberKicked', groupID, operator, [toMember({ userID: ownID })]);
  if (payload.operationType === DISMISSED) emit('onGroupDismissed', groupID, operator);
  if (payload.operationType === QUIT) emit('onQuitFromGroup', groupID);
}

function hear(events: Sdk) {
  const { EVENT, TYPES } = TencentCloudChat;
  events.on(EVENT.SDK_READY, () => {
    status = ChatLoginStatus.loggedIn;
    emit('onConnectSuccess');
  });
  events.on(EVENT.NET_STATE_CHANGE, ({ data }: { data: { state: string } }) => {
    if (data.state === TYPES.NET_STATE_CONNECTING) emit('onConnecting');
    if (data.state === TYPES.NET_STATE_CONNECTED && status === ChatLoginStatus.loggedIn) emit('onConnectSuccess');
  });
  events.on(EVENT.KICKED_OUT, ({ data }: { data: { type: string } }) => {
    forgetLogin();
    emit(data.type === TYPES.KICKED_OUT_USERSIG_EXPIRED ? 'onUserSigExpired' : 'onKickedOffline');
  });
  events.on(EVENT.TOTAL_UNREAD_MESSAGE_COUNT_UPDATED, ({ data }: { data: number }) =>
    emit('onTotalUnreadMessageCountChanged', data),
  );
  events.on(EVENT.CONVERSATION_LIST_UPDATED, ({ data }: { data: Conversation[] }) =>
    emit('onConversationChanged', data.filter(isChat).map(toConversation)),
  );
  events.on(EVENT.MESSAGE_RECEIVED, ({ data }: { data: Message[] }) => {
    for (const message of data) {
      if (message.type === TYPES.MSG_GRP_SYS_NOTICE) {
        tellOfNotice(message);
        continue;
      }
      const received = read(message);
      if (!received) continue;
      emit('onRecvNewMessage', received);
      tellOfGroup(received);
    }
  });
}

/** The SDK lists its own notices as a conversation too. */
const isChat = ({ conversationID }: Conversation) => /^(C2C|GROUP)/.test(conversationID);

function create(message: ImMessage, build: Draft['create']) {
  drafts.set(message.msgID, { message, create: build });
  return { code: 0, data: { id: message.msgID, messageInfo: message } };
}

/** A file as the SDK takes it from React Native; videos last seconds there, and sounds milliseconds. */
async function fileOf(path: string, extension: string, about: object) {
  const uri = addressOf(path);
  const { size } = await openFile(uri);
  return { uri, fileName: uri.split('/').pop(), fileSize: size, type: getFileType(extension), ...about };
}

const endOf = (path: string) => /\.(\w+)$/.exec(path)?.[1] ?? 'jpg';

async function send({ id, receiver, groupID }: { id: string } & Required<ChatTarget>): Promise<ChatResult<ImMessage>> {
  const draft = drafts.get(id);
  if (!draft) return { code: INVALID_PARAMETERS, desc: 'No such message' };
  drafts.delete(id);
  const place = groupID ? { groupID } : { userID: receiver };
  const onProgress = (share: number) =>
    emit('onSendMessageProgress', { ...draft.message, ...place }, Math.floor(share * 99));
  onProgress(0);
  return answer(async (chats) => {
    const conversationType = (groupID ? 'GROUP' : 'C2C') as never;
    const message = draft.create(chats, { to: groupID || receiver, conversationType, onProgress });
    sentAs.set(id, message.ID);
    const { data } = await chats.sendMessage(message);
    return read(data.message) ?? draft.message;
  });
}

const NO_MORE = 'no more';
/** Where the history before a message goes on, by the message's id. */
const ends = new Map<string, string>();

/** The SDK gives pages of its own size, oldest first. */
const getHistory = (conversationID: string, count: number, lastMsgID: string | null) =>
  answer(async (chats) => {
    const messages: ImMessage[] = [];
    let next = lastMsgID && lastMsgID !== 'null' ? (ends.get(lastMsgID) ?? NO_MORE) : '';
    while (messages.length < count && next !== NO_MORE) {
      const { data } = await chats.getMessageList({ conversationID, ...(next && { nextReqMessageID: next }) });
      messages.push(...readAll(data.messageList).reverse());
      next = data.isCompleted ? NO_MORE : data.nextReqMessageID;
    }
    const last = messages.at(-1);
    if (last) ends.set(last.msgID, next);
    return messages;
  });

const findMessage = (chats: Sdk, msgID: string) => {
  const message = chats.findMessage(sentAs.get(msgID) ?? msgID);
  const known = message && read(message);
  if (!known) throw new Error('No such message');
  return known;
};

/** Tencent's chats. Nothing of them has been tried against the real service yet. */
export const chat: ChatKit = {
  async initSDK(SDKAppID, listener) {
    ownListener = listener;
    if (!sdk) {
      sdk = TencentCloudChat.create({ SDKAppID });
      // Errors alone: messages and signatures would stand in the log.
      sdk.setLogLevel(3);
      sdk.registerPlugin({ 'tim-upload-plugin': uploadPlugin });
      hear(sdk);
    }
    return { code: 0, data: true };
  },
  async unInitSDK() {
    ownListener = {};
    return { code: 0 };
  },
  async login(userID, userSig) {
    forgetLogin();
    ownID = userID;
    status = ChatLoginStatus.loggingIn;
    const result = await Promise.race([
      answer((chats) => chats.login({ userID, userSig })),
      new Promise<ChatResult>((resolve) => setTimeout(resolve, LOGIN_PATIENCE, { code: CONNECTION_LOST })),
    ]);
    // A later login may have begun meanwhile.
    if (result.code !== 0 && ownID === userID) forgetLogin();
    return result;
  },
  async logout() {
    forgetLogin();
    sdk?.logout().catch(ignoreError);
    return { code: 0 };
  },
  getLoginStatus: async () => ({ code: 0, data: status }),
  addListener: (listener) => void listeners.add(listener),
  removeListener: (listener) => void listeners.delete(listener),

  /** The SDK holds the whole list. */
  getConversationList: (count, nextSeq) =>
    answer(async (chats) => {
      const { data } = await chats.getConversationList();
      const all = (data.conversationList as Conversation[]).filter(isChat).map(toConversation);
      const end = Number(nextSeq) + count;
      return {
        conversationList: all.slice(Number(nextSeq), end),
        nextSeq: String(end),
        isFinished: end >= all.length,
      };
    }),
  getConversation: (conversationID) =>
    answer(async (chats) =>
      toConversation((await chats.getConversationProfile(toTencentID(conversationID))).data.conversation),
    ),
  deleteConversation: (conversationID) => answer((chats) => chats.deleteConversation(toTencentID(conversationID))),
  pinConversation: (conversationID, isPinned) =>
    answer((chats) => chats.pinConversation({ conversationID: toTencentID(conversationID), isPinned })),
  getTotalUnreadMessageCount: () => answer((chats) => chats.getTotalUnreadMessageCount()),

  createTextMessage: async (text) =>
    create(draftMessage(ownID, { elemType: MessageElemType.V2TIM_ELEM_TYPE_TEXT, textElem: { text } }), (chats, to) =>
      chats.createTextMessage({ ...to, payload: { text } }),
    ),
  createCustomMessage: async (customElem) =>
    create(draftMessage(ownID, { elemType: MessageElemType.V2TIM_ELEM_TYPE_CUSTOM, customElem }), (chats, to) => {
      const { data, desc, extension } = customElem;
      return chats.createCustomMessage({ ...to, payload: { data, description: desc, extension } });
    }),
  async createImageMessage(path) {
    const size = await measurePicture(path).catch(ignoreError);
    if (!size) return { code: INVALID_PARAMETERS, desc: 'Not a picture' };
    const file = await fileOf(path, endOf(path), size);
    const imageElem = { path, imageList: [{ type: 0, localUrl: path, ...size }] };
    return create(draftMessage(ownID, { elemType: MessageElemType.V2TIM_ELEM_TYPE_IMAGE, imageElem }), (chats, to) =>
      chats.createImageMessage({ ...to, payload: { file } }),
    );
  },
  async createSoundMessage(path, duration) {
    const file = await fileOf(path, 'm4a', { duration: duration * 1000 });
    return create(
      draftMessage(ownID, { elemType: MessageElemType.V2TIM_ELEM_TYPE_SOUND, soundElem: { path, duration } }),
      (chats, to) => chats.createAudioMessage({ ...to, payload: { file } }),
    );
  },
  async createVideoMessage(videoPath, type, duration, snapshotPath) {
    const size = await measurePicture(snapshotPath).catch(ignoreError);
    const file = await fileOf(videoPath, type, { duration, ...size });
    const snapshot = { snapshotPath, snapshotWidth: size?.width, snapshotHeight: size?.height };
    return create(
      draftMessage(ownID, {
        elemType: MessageElemType.V2TIM_ELEM_TYPE_VIDEO,
        videoElem: { videoPath, duration, ...snapshot },
      }),
      (chats, to) => chats.createVideoMessage({ ...to, payload: { file } }),
    );
  },
  sendMessage: send,

  getC2CHistoryMessageList: (userID, ...page) => getHistory(`C2C${userID}`, ...page),
  getGroupHistoryMessageList: (groupID, ...page) => getHistory(`GROUP${groupID}`, ...page),
  markC2CMessageAsRead: (userID) => answer((chats) => chats.setMessageRead({ conversationID: `C2C${userID}` })),
  markGroupMessageAsRead: (groupID) => answer((chats) => chats.setMessageRead({ conversationID: `GROUP${groupID}` })),
  clearC2CHistoryMessage: (userID) => answer((chats) => chats.clearHistoryMessage(`C2C${userID}`)),
  clearGroupHistoryMessage: (groupID) => answer((chats) => chats.clearHistoryMessage(`GROUP${groupID}`)),
  getMessageOnlineUrl: (msgID) => answer((chats) => findMessage(chats, msgID)),
  async downloadMessage(msgID, _messageType, imageType, isSnapshot) {
    const report = (download: ChatDownload) => emit('onMessageDownloadProgressCallback', download);
    const { code, data } = await answer((chats) =>
      fetchMedia(findMessage(chats, msgID), imageType, isSnapshot, report),
    );
    return { code: data === false ? INVALID_PARAMETERS : code };
  },

  createGroup: ({ groupName, notification, introduction, memberList }) =>
    answer(async (chats) => {
      const members = memberList.map(({ userID }) => ({ userID }));
      const type = TencentCloudChat.TYPES.GRP_WORK;
      const group = { name: groupName, type, notification, introduction, memberList: members };
      return (await chats.createGroup(group)).data.group.groupID;
    }),
  getJoinedGroupList: () => answer(async (chats) => (await chats.getGroupList()).data.groupList.map(toGroup)),
  getGroupMemberList: (groupID, _filter, nextSeq, count) =>
    answer(async (chats) => {
      const { data } = await chats.getGroupMemberList({ groupID, count, offset: Number(nextSeq) });
      return { memberInfoList: data.memberList.map(toGroupMember), nextSeq: String(data.offset || 0) };
    }),
  getGroupsInfo: (groupIDs) =>
    answer((chats) =>
      Promise.all(
        groupIDs.map(async (groupID) => ({
          groupInfo: toGroup((await chats.getGroupProfile({ groupID })).data.group),
        })),
      ),
    ),
  setGroupInfo: ({ groupID, groupName }) => answer((chats) => chats.updateGroupProfile({ groupID, name: groupName })),
  inviteUserToGroup: (groupID, userIDList) => answer((chats) => chats.addGroupMember({ groupID, userIDList })),
  kickGroupMember: (groupID, userIDList, reason) =>
    answer((chats) => chats.deleteGroupMember({ groupID, userIDList, reason })),
  quitGroup: (groupID) => answer((chats) => chats.quitGroup(groupID)),
};

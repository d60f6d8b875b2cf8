/**
 * The instant-messaging SDK as the app uses it. Every call resolves to a `ChatResult`, whose code 0 is success; events
 * reach the listeners. A user's id in the chats is the string "-" followed by their id at the main service.
 */
export interface ChatKit {
  /** `listener` hears about the login until `unInitSDK`. May be repeated; the login stays. */
  initSDK(appID: number, listener: ChatListener): ChatAnswer<boolean>;
  unInitSDK(): ChatAnswer;
  /** A later sign-in of the same user, as on another phone, sends `onKickedOffline` here. */
  login(userID: string, userSig: string): ChatAnswer;
  logout(): ChatAnswer;
  /** One of `ChatLoginStatus`. */
  getLoginStatus(): ChatAnswer<number>;
  /** Takes listeners of every subject; they are told apart by what they hear. */
  addListener(listener: ChatListener): void;
  removeListener(listener: ChatListener): void;

  /** `nextSeq` is "0" for the first page, then what the page before gave. */
  getConversationList(count: number, nextSeq: string): ChatAnswer<ConversationPage>;
  getConversation(conversationID: string): ChatAnswer<Conversation>;
  deleteConversation(conversationID: string): ChatAnswer;
  pinConversation(conversationID: string, isPinned: boolean): ChatAnswer;
  getTotalUnreadMessageCount(): ChatAnswer<number>;

  createTextMessage(text: string, target: Required<ChatTarget>): ChatAnswer<CreatedMessage>;
  createImageMessage(path: string, target: Required<ChatTarget>): ChatAnswer<CreatedMessage>;
  /** `type` is the file's extension, `duration` in seconds. */
  createVideoMessage(
    filePath: string,
    type: string,
    duration: number,
    snapshotPath: string,
    target: Required<ChatTarget>,
  ): ChatAnswer<CreatedMessage>;
  createSoundMessage(path: string, duration: number, target: Required<ChatTarget>): ChatAnswer<CreatedMessage>;
  createCustomMessage(content: CustomElem, target: Required<ChatTarget>): ChatAnswer<CreatedMessage>;
  /** Gives the message as the service holds it. */
  sendMessage(message: { id: string } & Required<ChatTarget>): ChatAnswer<ImMessage>;
  /** The page before `lastMsgID`, newest first; the newest page for null or the text "null". */
  getC2CHistoryMessageList(userID: string, count: number, lastMsgID: string | null): ChatAnswer<ImMessage[]>;
  getGroupHistoryMessageList(groupID: string, count: number, lastMsgID: string | null): ChatAnswer<ImMessage[]>;
  markC2CMessageAsRead(userID: string): ChatAnswer;
  markGroupMessageAsRead(groupID: string): ChatAnswer;
  clearC2CHistoryMessage(userID: string): ChatAnswer;
  clearGroupHistoryMessage(groupID: string): ChatAnswer;
  /** The message with the addresses of its media. */
  getMessageOnlineUrl(msgID: string): ChatAnswer<ImMessage>;
  /** `imageType` counts in its own way: 0 full size, 1 thumbnail, 2 large. `isSnapshot` asks for a video's picture. */
  downloadMessage(msgID: string, messageType: number, imageType: number, isSnapshot: boolean): ChatAnswer;

  /** Gives the new group's id. */
  createGroup(group: NewGroup): ChatAnswer<string>;
  getJoinedGroupList(): ChatAnswer<JoinedGroup[]>;
  getGroupMemberList(
    groupID: string,
    filter: number,
    nextSeq: string,
    count: number,
    offset: number,
  ): ChatAnswer<MemberPage>;
  getGroupsInfo(groupIDs: string[]): ChatAnswer<{ groupInfo: GroupInfo }[]>;
  setGroupInfo(info: GroupName): ChatAnswer;
  inviteUserToGroup(groupID: string, userList: string[]): ChatAnswer;
  kickGroupMember(groupID: string, memberList: string[], reason: string): ChatAnswer;
  quitGroup(groupID: string): ChatAnswer;
}

export interface ChatResult<Data = unknown> {
  code: number;
  desc?: string;
  data?: Data;
}

type ChatAnswer<Data = unknown> = Promise<ChatResult<Data>>;

export type ChatListener = Partial<ChatEvents>;

export interface ChatEvents {
  onConnecting(): void;
  onConnectSuccess(): void;
  onConnectFailed(): void;
  onKickedOffline(): void;
  onUserSigExpired(): void;
  onSelfInfoUpdated(): void;
  onUserStatusChanged(): void;

  onTotalUnreadMessageCountChanged(count: number): void;
  onConversationChanged(conversations: Conversation[]): void;

  onRecvNewMessage(message: ImMessage): void;
  /** How much of a message has gone out, in percent. */
  onSendMessageProgress(message: ImMessage, progress: number): void;
  onMessageDownloadProgressCallback(download: ChatDownload): void;

  onMemberInvited(groupID: string, operator: ChatMember, members: ChatMember[]): void;
  onMemberKicked(groupID: string, operator: ChatMember, members: ChatMember[]): void;
  onGroupDismissed(groupID: string, operator: ChatMember): void;
  onQuitFromGroup(groupID: string): void;
}

export const ChatLoginStatus = { loggedIn: 1, loggingIn: 2, loggedOut: 3 } as const;

export const MessageElemType = {
  V2TIM_ELEM_TYPE_TEXT: 1,
  V2TIM_ELEM_TYPE_CUSTOM: 2,
  V2TIM_ELEM_TYPE_IMAGE: 3,
  V2TIM_ELEM_TYPE_SOUND: 4,
  V2TIM_ELEM_TYPE_VIDEO: 5,
  V2TIM_ELEM_TYPE_GROUP_TIPS: 9,
} as const;

export const MessageStatus = { sending: 1, sent: 2, failed: 3 } as const;

export const GroupTipsType = { invited: 2, quit: 3, kicked: 4, changed: 7 } as const;

export const GroupAddOptEnum = { V2TIM_GROUP_ADD_ANY: 2 } as const;

export const GroupMemberRoleTypeEnum = {
  V2TIM_GROUP_MEMBER_ROLE_MEMBER: 200,
  V2TIM_GROUP_MEMBER_ROLE_OWNER: 400,
} as const;

export const V2TIM_GROUP_MEMBER_FILTER_ALL = 0;

/** Either the peer's id or the group's; the other is the empty text. */
export interface ChatTarget {
  receiver?: string;
  groupID?: string;
}

export interface ImMessage {
  msgID: string;
  /** The id that the SDK gave the message before it was sent. */
  id?: string;
  /** Counts the messages of a chat. */
  seq?: number;
  elemType: number;
  /** In seconds. */
  timestamp: number;
  /** The peer of a one-to-one chat. */
  userID?: string;
  /** Absent in a one-to-one chat. */
  groupID?: string;
  sender: string;
  nickName?: string;
  faceUrl?: string;
  isSelf?: boolean;
  status?: number;
  /** How much has gone out, 0 to 100. */
  progress?: number;
  textElem?: { text: string };
  customElem?: CustomElem;
  imageElem?: ImageElem;
  soundElem?: SoundElem;
  videoElem?: VideoElem;
  groupTipsElem?: GroupTipsElem;
}

export interface CustomElem {
  data: string;
  desc: string;
  extension: string;
}

/** `path` is the sender's own file, `url` the remote one, `localUrl` what was downloaded of it. */
interface MediaFile {
  path?: string;
  url?: string;
  localUrl?: string;
}

export interface ImageElem extends Pick<MediaFile, 'path'> {
  imageList: ChatImage[];
}

export interface ChatImage extends Omit<MediaFile, 'path'> {
  /** 0 the original, 1 a big one, 2 a small one. */
  type: number;
  width: number;
  height: number;
}

export interface SoundElem extends MediaFile {
  /** In seconds. */
  duration: number;
}

export interface VideoElem {
  videoPath?: string;
  videoUrl?: string;
  localVideoUrl?: string;
  snapshotPath?: string;
  snapshotUrl?: string;
  localSnapshotUrl?: string;
  snapshotWidth?: number;
  snapshotHeight?: number;
  /** In seconds. */
  duration?: number;
}

export interface GroupTipsElem {
  type: number;
  opMember: ChatMember;
  memberList: ChatMember[];
  /** What the group is called now comes first. */
  groupChangeInfoList: { value: string }[];
}

export interface CreatedMessage {
  id: string;
  messageInfo?: ImMessage;
}

/** A picture, sound or video on its way to this device; sizes in bytes. */
export interface ChatDownload {
  msgID: string;
  currentSize: number;
  totalSize: number;
  isFinish: boolean;
}

export interface Conversation {
  /** "group_" and the group's id for a group. */
  conversationID: string;
  userID?: string;
  /** Absent for a one-to-one chat. */
  groupID?: string;
  showName: string;
  faceUrl?: string;
  lastMessage?: ImMessage;
  unreadCount: number;
  isPinned?: boolean;
}

export interface ConversationPage {
  conversationList: Conversation[];
  nextSeq: string;
  isFinished: boolean;
}

export interface ChatMember {
  userID: string;
  nickName?: string;
  faceUrl?: string;
  role?: number;
}

export interface MemberPage {
  memberInfoList: ChatMember[];
  /** "0" after the last page. */
  nextSeq: string;
}

export interface GroupName {
  groupID: string;
  groupName: string;
  /** "Work" for the app's groups. */
  groupType: string;
}

export interface JoinedGroup extends GroupName {
  memberCount: number;
}

export interface GroupInfo extends JoinedGroup {
  /** The owner's chat id. */
  owner: string;
}

export interface NewGroup extends Omit<GroupName, 'groupID'> {
  addOpt: number;
  approveOpt: number;
  isAllMuted: boolean;
  isSupportTopic: boolean;
  notification: string;
  introduction: string;
  memberList: Pick<ChatMember, 'userID' | 'role'>[];
}

/**
 * The chat SDK's interface, as far as the app uses it. The service's answers are `ChatResult`s, whose code 0 means
 * success; events are sent to the listeners. The second part of a user's chat id, as in "user-12", is the user's id in
 * the main service.
 */
export interface ChatKit {
  /** Resolves when the chats can be used, until `logout` or `onKickedOffline`. */
  login(userID: string, userSig: string): Answer;
  /** Signs out at once; calls that are still pending fail. */
  logout(): void;
  /** Adds a listener for any kind of event; its methods determine which events it receives. Returns its removal. */
  addListener(listener: ChatListener): () => void;

  /** `nextSeq` is "0" for the first page, and otherwise the value returned with the page before. */
  getConversationList(count: number, nextSeq: string): Answer<ConversationPage>;
  getConversation(conversationID: string): Answer<Conversation>;
  deleteConversation(conversationID: string): Answer;
  pinConversation(conversationID: string, isPinned: boolean): Answer;
  getTotalUnreadMessageCount(): Answer<number>;

  /**
   * Sends a message with the files that it names, and resolves with the message as stored by the service. A message can
   * be sent again after a failure: the service and the other devices know it by its id.
   */
  sendMessage(message: ImMessage): Answer<ImMessage>;
  /** Returns the messages before `last`, newest first, or the newest ones; an empty page ends the history. */
  getC2CHistoryMessageList(userID: string, count: number, last?: ImMessage): Answer<ImMessage[]>;
  getGroupHistoryMessageList(groupID: string, count: number, last?: ImMessage): Answer<ImMessage[]>;
  markC2CMessageAsRead(userID: string): Answer;
  markGroupMessageAsRead(groupID: string): Answer;
  clearC2CHistoryMessage(userID: string): Answer;
  clearGroupHistoryMessage(groupID: string): Answer;
  /**
   * `imageType`: 0 full size, 1 thumbnail, 2 large. These numbers differ from those in messages. `isSnapshot` requests
   * the thumbnail of a video.
   */
  downloadMessage(message: ImMessage, imageType: number, isSnapshot: boolean): Answer;

  /** Resolves with the new group's id. */
  createGroup(group: NewGroup): Answer<string>;
  getJoinedGroupList(): Answer<JoinedGroup[]>;
  /** The page begins `offset` members after `nextSeq`. The only supported `filter` is `V2TIM_GROUP_MEMBER_FILTER_ALL`. */
  getGroupMemberList(
    groupID: string,
    filter: number,
    nextSeq: string,
    count: number,
    offset: number,
  ): Answer<MemberPage>;
  getGroupsInfo(groupIDs: string[]): Answer<{ groupInfo: GroupInfo }[]>;
  setGroupInfo(info: GroupBasics): Answer;
  inviteUserToGroup(groupID: string, userIDs: string[]): Answer;
  kickGroupMember(groupID: string, userIDs: string[], reason: string): Answer;
  quitGroup(groupID: string): Answer;
}

export interface ChatResult<Data = unknown> {
  code: number;
  desc?: string;
  data?: Data;
}

type Answer<Data = unknown> = Promise<ChatResult<Data>>;

/** Failures that the app itself reports, with the SDK's codes. */
export const NOT_SIGNED_IN: ChatResult<never> = { code: 6014 };
export const INVALID_PARAMETERS: ChatResult<never> = { code: 6017 };
export const CONNECTION_LOST: ChatResult<never> = { code: 2801 };

export type ChatListener = Partial<ChatEvents>;

export interface ChatEvents {
  /** The chats can be used: after the sign-in, or once a lost connection is back. */
  onConnectSuccess(): void;
  /** The login has ended: another device took it, its signature expired, or the connection is lost for good. */
  onKickedOffline(): void;

  onTotalUnreadMessageCountChanged(count: number): void;
  onConversationChanged(conversations: Conversation[]): void;

  onRecvNewMessage(message: ImMessage): void;
  /** A message was withdrawn and is no longer in the history. */
  onRecvMessageRevoked(msgID: string): void;
  /** Upload progress of a message's file, in percent. At most 99, as the message itself is sent afterwards. */
  onSendMessageProgress(message: ImMessage, progress: number): void;
  onMessageDownloadProgressCallback(download: ChatDownload): void;

  onMemberInvited(groupID: string, operator: ChatMember, members: ChatMember[]): void;
  onMemberKicked(groupID: string, operator: ChatMember, members: ChatMember[]): void;
  onGroupDismissed(groupID: string, operator: ChatMember): void;
  onQuitFromGroup(groupID: string): void;
}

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

export interface ImMessage {
  /** The second in which the message was created, "-", and a random number. */
  msgID: string;
  /** Sequence number in the chat; for a message to send, a number that sorts it among those of the same second. */
  seq?: number;
  elemType: number;
  /** Time of the message in epoch seconds. */
  timestamp: number;
  /** The other user in a one-to-one chat; a message in a group has a `groupID` instead. */
  userID?: string;
  groupID?: string;
  sender: string;
  nickName?: string;
  faceUrl?: string;
  isSelf?: boolean;
  status?: number;
  /** Upload progress from 0 to 100. The app also sets 100 in older messages, so that it does not download their files. */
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

export interface ImageElem {
  /** The sender's local file. */
  path?: string;
  imageList: ChatImage[];
}

export interface ChatImage {
  url?: string;
  /** A copy on this device. */
  localUrl?: string;
  /** Size of the picture: 0 original, 1 large, 2 small. */
  type: number;
  width: number;
  height: number;
}

export interface SoundElem {
  path?: string;
  url?: string;
  localUrl?: string;
  /** Length of the voice message in seconds. */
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
  /** Length of the video in seconds. */
  duration?: number;
}

export interface GroupTipsElem {
  type: number;
  opMember: ChatMember;
  memberList: ChatMember[];
  /** Changes of the group; the first `value` is its new name. */
  groupChangeInfoList: { value: string }[];
}

/** Progress of a picture, voice message or video that is being downloaded; sizes are in bytes. */
export interface ChatDownload {
  msgID: string;
  currentSize: number;
  totalSize: number;
  isFinish: boolean;
}

export interface Conversation {
  /** "c2c_" followed by `userID`, or in a group chat "group_" followed by `groupID`. */
  conversationID: string;
  userID?: string;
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
  /** Start of the next page; "0" after the last one. */
  nextSeq: string;
}

export interface GroupBasics {
  groupID: string;
  groupName: string;
  /** Type of the group; "Work" for those created by the app. */
  groupType: string;
}

export interface JoinedGroup extends GroupBasics {
  memberCount: number;
}

export interface GroupInfo extends JoinedGroup {
  /** Chat id of the group's owner. */
  owner: string;
}

export interface NewGroup extends Omit<GroupBasics, 'groupID'> {
  addOpt: number;
  approveOpt: number;
  isAllMuted: boolean;
  isSupportTopic: boolean;
  notification: string;
  introduction: string;
  memberList: Pick<ChatMember, 'userID' | 'role'>[];
}

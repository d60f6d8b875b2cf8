/**
 * Chat over one WebSocket at "/chat", JSON both ways. The app sends { id, call, args }; the server answers
 * { id, code, desc?, data } with code 0 for success, and sends { event, args } on its own.
 */
export interface ChatCalls {
  /** A later sign-in of the same user, as on another phone, sends `onKickedOffline` here. Code 70001: the signature has expired. */
  login(userID: string, userSig: string): void;
  logout(): void;
  getTotalUnreadMessageCount(): number;
  /** A group's conversation has the id "group_" and the group's id. */
  getConversation(conversationID: string): ChatConversation | undefined;
  deleteConversation(conversationID: string): void;
  clearGroupHistoryMessage(groupID: string): void;
}

export interface ChatConversation {
  conversationID: string;
  showName: string;
  unreadCount: number;
}

export interface ChatMessage {
  msgID: string;
  groupID?: string;
  userID?: string;
  sender: string;
  nickName?: string;
  faceUrl?: string;
  /** In seconds. */
  timestamp: number;
  /** 1 is a text. */
  elemType: number;
  textElem?: { text: string };
}

/** A picture, sound or video on its way to this device; sizes in bytes. */
export interface ChatDownload {
  msgID: string;
  currentSize: number;
  totalSize: number;
  isFinish: boolean;
}

export interface ChatMember {
  userID: string;
  nickName?: string;
  faceUrl?: string;
}

export interface ChatEvents {
  onKickedOffline(): void;
  onUserSigExpired(): void;
  onTotalUnreadMessageCountChanged(count: number): void;
  onRecvNewMessage(message: ChatMessage): void;
  /** How much of a message's picture, sound or video has gone out, in percent. */
  onSendMessageProgress(message: ChatMessage, progress: number): void;
  onMessageDownloadProgressCallback(download: ChatDownload): void;
  onMemberInvited(groupID: string, operator: ChatMember, members: ChatMember[]): void;
  onMemberKicked(groupID: string, operator: ChatMember, members: ChatMember[]): void;
  onGroupDismissed(groupID: string, operator: ChatMember): void;
}

export type ChatRequest = {
  [Name in keyof ChatCalls]: { id: number; call: Name; args: Parameters<ChatCalls[Name]> };
}[keyof ChatCalls];

export interface ChatAnswer {
  id: number;
  code: number;
  desc?: string;
  data?: unknown;
}

export type ChatEvent = {
  [Name in keyof ChatEvents]: { event: Name; args: Parameters<ChatEvents[Name]> };
}[keyof ChatEvents];

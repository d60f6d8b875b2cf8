import type { ChatResult, GroupInfo, ImMessage, ServiceCalls } from '#/net/contract/chat';

/** The content of a message, without its sender. */
export type Content = Pick<ImMessage, 'elemType'> &
  Pick<ImMessage, 'textElem' | 'customElem' | 'imageElem' | 'soundElem' | 'videoElem' | 'groupTipsElem'>;

export interface StoredMessage extends Content {
  msgID: string;
  seq: number;
  /** The time in seconds. */
  timestamp: number;
  sender: string;
}

/** A member's view of a chat; the numbers are message positions. */
export interface View {
  read: number;
  cleared: number;
  /** The position up to which the conversation is deleted from the member's list; a new message shows it again. */
  hidden: number;
  /** The time when the member pinned the chat; 0 if it is not pinned. */
  pinnedAt: number;
}

/** A private chat or a group chat. */
export interface ChatRoom {
  /** The members' chat IDs in the order of joining; the first one owns the group. */
  members: string[];
  group?: Pick<GroupInfo, 'groupID' | 'groupName' | 'groupType'>;
  /** The messages, oldest first. */
  messages: StoredMessage[];
  views: Map<string, View>;
}

export type ServiceAnswers = {
  [Call in keyof ServiceCalls]: (
    ...args: Parameters<ServiceCalls[Call]>
  ) => Awaited<ReturnType<ServiceCalls[Call]>> | ChatResult<never>;
};

/** A simulated failure of a chat call: an error code, an exception, a lost response, or no response at all. */
export type ChatFault = { code: number } | { exception: string } | 'lost' | 'silent';

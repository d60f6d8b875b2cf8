import type { ChatResult, GroupInfo, ImMessage, ServiceCalls } from '#/net/contract/chat';

// The status of a notice.
export const UNREAD = 1;
export const READ = 2;

/** The content of a message, without its sender. */
export type Content = Pick<
  ImMessage,
  'elemType' | 'textElem' | 'customElem' | 'imageElem' | 'soundElem' | 'videoElem' | 'groupTipsElem'
>;

export interface StoredMessage extends Content {
  msgID: string;
  seq: number;
  /** The time in seconds. */
  timestamp: number;
  sender: string;
}

/** A member's view of a chat. `read`, `cleared` and `hidden` count messages from the start of the chat. */
export interface View {
  read: number;
  cleared: number;
  /** A deleted conversation stays out of the member's list until it has more messages than this. */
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

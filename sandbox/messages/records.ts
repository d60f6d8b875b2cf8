import type { ChatResult, GroupInfo, ImMessage, ServiceCalls } from '#/net/contract/chat';

/** What is said, without who says it. */
export type Content = Pick<ImMessage, 'elemType'> &
  Pick<ImMessage, 'textElem' | 'customElem' | 'imageElem' | 'soundElem' | 'videoElem' | 'groupTipsElem'>;

export interface StoredMessage extends Content {
  msgID: string;
  seq: number;
  /** In seconds. */
  timestamp: number;
  sender: string;
}

/** What one member has done with the room, up to which message. */
export interface View {
  read: number;
  cleared: number;
  /** The conversation was deleted here; the next message brings it back. */
  hidden: number;
  /** 0 when it is not. */
  pinnedAt: number;
}

/** Where two people or a group talk. */
export interface ChatRoom {
  /** Chat ids, in the order in which they came; the owner of a group is the first. */
  members: string[];
  group?: Pick<GroupInfo, 'groupID' | 'groupName' | 'groupType'>;
  /** The oldest first. */
  messages: StoredMessage[];
  views: Map<string, View>;
}

export type ServiceAnswers = {
  [Call in keyof ServiceCalls]: (
    ...args: Parameters<ServiceCalls[Call]>
  ) => Awaited<ReturnType<ServiceCalls[Call]>> | ChatResult<never>;
};

/**
 * What goes wrong with the next call of a name: a refusal, an SDK that throws, a line lost with the answer, or no
 * answer at all.
 */
export type ChatFault = { code: number } | { exception: string } | 'lost' | 'silent';

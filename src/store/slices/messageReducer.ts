import type { ListedUser } from '#/net/contract/account';
import type { MessageType, UserMessage } from '#/net/contract/messages';
import type { ChatMember, Conversation, ImMessage } from '#/platform/vendors/chatProtocol';
import { openReducer } from '../openReducer';
import { reduxLogout } from './authReducer';

/** The latest notice of one kind and how many are unread. */
export interface MessageCategoryStat extends Partial<Omit<UserMessage, 'ID'>> {
  UnreadCount: number;
  messageID?: number;
}

export type MessageItems = Partial<Record<MessageType, MessageCategoryStat>>;

/** Messages of a chat, newest first, by the peer's chat id or the group's id. */
export type MessageLists = Partial<Record<string, ImMessage[]>>;

/** Why a group is no longer the user's: it is no more, or they were removed from it. */
export type GroupEnd = { dismissed: true } | { removed: true };

export interface GroupOperations {
  /** Of the last event in any group. */
  timeStamp?: number;
  [groupID: string]: GroupEnd | number | undefined;
}

/** A group that the user has joined. */
export interface GroupChat {
  id: string;
  name: string;
  type: string;
  /** Of its members. */
  count: number;
}

/** Picked for a group among the contacts, or among its members. */
export type SelectedPerson = Partial<ListedUser & ChatMember>;

const initialState = {
  /** Unread chat messages. */
  userMessageCount: 0,
  messageItems: {} as MessageItems,
  conversations: [] as Conversation[],
  c2cMessageList: {} as MessageLists,
  groupMessageList: {} as MessageLists,
  /** As last known here, by the group's id. */
  groupNames: {} as Record<string, string>,
  groupOperationStatus: {} as GroupOperations,
  userChatList: [] as GroupChat[],
  /** Percentages by `msgID`. */
  messageDownload: {} as Partial<Record<string, number>>,
  selectedData: [] as SelectedPerson[],
};

/** All that waits for the user: chat messages and notices. */
export const getUnreadTotal = ({ userMessageCount, messageItems }: typeof initialState) =>
  Object.values(messageItems).reduce((sum, { UnreadCount }) => sum + UnreadCount, userMessageCount);

/** Chats and notices; held in memory only. */
export const messageReducer = openReducer(initialState, (builder) => builder.addCase(reduxLogout, () => initialState));

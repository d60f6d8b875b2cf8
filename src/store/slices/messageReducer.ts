import { createSlice, type Dispatch, original, type PayloadAction } from '@reduxjs/toolkit';
import type { MessageType, UserMessage } from '#/net/contract/messages';
import { getUserMessageStat } from '#/net/endpoints/messages';
import { expectSuccess } from '#/net/returnCodes';
import type { Conversation, ImMessage } from '#/platform/chat/chatProtocol';
import { reportError } from '#/platform/reportError';
import { inOrder } from '../asyncAction';
import { merge, set } from '../changes';
import { reduxLogout } from './authReducer';
import { addMessages, putMessage, withoutMessages } from './messageLists';

/** The latest notice of one kind, and the number of unread ones. */
export interface MessageCategoryStat extends Partial<Omit<UserMessage, 'ID'>> {
  UnreadCount: number;
  messageID?: number;
}

/** Messages of each chat, newest first; the key is the other person's chat id or the group's id. */
type MessageLists = Partial<Record<string, ImMessage[]>>;

/** Why the user has left a group: it was dissolved, or they were removed. */
export type GroupEnd = { dismissed: true } | { removed: true };

interface GroupOperations {
  /** Time of the latest event in any group. */
  timeStamp?: number;
  [groupID: string]: GroupEnd | number | undefined;
}

/** A group of which the user is a member. */
export interface GroupChat {
  id: string;
  name: string;
  type: string;
  /** Number of members. */
  count: number;
}

type OfPeer<More = unknown> = PayloadAction<{ chatUserId: string } & More>;
type OfGroup<More = unknown> = PayloadAction<{ groupID: string } & More>;

/** A person who can be selected for a group, from the contacts or the group's members. */
export interface Person {
  /** The user id of a contact, or the chat id of a group member. */
  ID: number | string;
  name: string;
  portrait?: string;
  /** The id in the chat SDK; empty for contacts who have never opened the chats. */
  chatID: string;
}

const initialState = {
  /** Number of unread chat messages. */
  userMessageCount: 0,
  messageItems: {} as Partial<Record<MessageType, MessageCategoryStat>>,
  conversations: [] as Conversation[],
  c2cMessageList: {} as MessageLists,
  groupMessageList: {} as MessageLists,
  /** Last known names of groups, by group id. */
  groupNames: {} as Record<string, string>,
  groupOperationStatus: {} as GroupOperations,
  userChatList: [] as GroupChat[],
  /** Download progress of files in percent, by `msgID`. */
  messageDownload: {} as Partial<Record<string, number>>,
  selectedData: [] as Person[],
  /** Unsent drafts of messages, by chat id. */
  writtenTexts: {} as Partial<Record<string, string>>,
};

/** Number of all unread chat messages and notices. */
export const getUnreadTotal = ({ userMessageCount, messageItems }: typeof initialState) =>
  Object.values(messageItems).reduce((sum, { UnreadCount }) => sum + UnreadCount, userMessageCount);

/** Updates a chat from its plain list instead of Immer's draft, which would wrap thousands of messages in proxies. */
function updateChat(chats: MessageLists, id: string, update: (known: ImMessage[]) => ImMessage[]) {
  chats[id] = update(original(chats)?.[id] ?? []);
}

const withoutDuplicates = (people: Person[]) =>
  people.filter(({ ID }, index) => people.findIndex((other) => other.ID === ID) === index);

/** Chats and notices. Of these, only unsent messages and drafts are stored, by `useUnsentMessages`. */
const slice = createSlice({
  name: 'messageReducer',
  initialState,
  reducers: {
    setUserMessageCount: {
      // The chat SDK may report the total as a string.
      prepare: (count: number | string) => ({ payload: Number(count) || 0 }),
      reducer: set('userMessageCount'),
    },
    getUserMessageCount: set('messageItems'),
    updateUserMessageCount(
      { messageItems },
      { payload: { type, unreadCount } }: PayloadAction<{ type: MessageType; unreadCount: number }>,
    ) {
      const item = messageItems[type];
      if (item) item.UnreadCount = unreadCount;
    },
    setUserConversation: set('conversations'),
    setC2CMessageList({ c2cMessageList }, { payload: { chatUserId, message } }: OfPeer<{ message: ImMessage[] }>) {
      updateChat(c2cMessageList, chatUserId, (known) => addMessages(known, message));
    },
    /** Merges a message that is being sent, or its result, into the stored one. */
    updateC2CMessageList({ c2cMessageList }, { payload: { chatUserId, message } }: OfPeer<{ message: ImMessage }>) {
      updateChat(c2cMessageList, chatUserId, (known) => putMessage(known, message));
    },
    delC2CMessageList({ c2cMessageList }, { payload }: OfPeer) {
      c2cMessageList[payload.chatUserId] = [];
    },
    setGroupMessageList({ groupMessageList }, { payload: { groupID, message } }: OfGroup<{ message: ImMessage[] }>) {
      updateChat(groupMessageList, groupID, (known) => addMessages(known, message));
    },
    updateGroupMessageList({ groupMessageList }, { payload: { groupID, message } }: OfGroup<{ message: ImMessage }>) {
      updateChat(groupMessageList, groupID, (known) => putMessage(known, message));
    },
    delGroupMessageList({ groupMessageList }, { payload }: OfGroup) {
      groupMessageList[payload.groupID] = [];
    },
    /** Removes withdrawn messages, given by id, from their chats. */
    removeMessages({ c2cMessageList, groupMessageList }, { payload }: PayloadAction<string[]>) {
      for (const chats of [c2cMessageList, groupMessageList])
        Object.keys(chats).forEach((id) => updateChat(chats, id, (known) => withoutMessages(known, payload)));
    },
    setGroupNames: merge('groupNames'),
    deleteGroupName({ groupNames }, { payload }: PayloadAction<string>) {
      delete groupNames[payload];
    },
    setGroupOperationStatus: merge('groupOperationStatus'),
    setWrittenTexts: merge('writtenTexts'),
    setUserChatList: set('userChatList', []),
    setMessageDownload({ messageDownload }, { payload }: PayloadAction<{ msgID: string; progress: number }>) {
      messageDownload[payload.msgID] = payload.progress;
    },
    /** Replaces the selected people; `isInit` adds to them, `isClean` clears them. */
    setSelectedPerson(state, { payload }: PayloadAction<{ data?: Person[]; isClean?: boolean; isInit?: boolean }>) {
      const { data = [], isClean, isInit } = payload;
      const isAdding = isInit && state.selectedData.length > 0;
      if (isClean) state.selectedData = [];
      else state.selectedData = isAdding ? withoutDuplicates([...state.selectedData, ...data]) : data;
    },
  },
  extraReducers: (builder) => builder.addCase(reduxLogout, () => initialState),
});

export const {
  setUserMessageCount,
  getUserMessageCount,
  updateUserMessageCount,
  setUserConversation,
  setC2CMessageList,
  updateC2CMessageList,
  delC2CMessageList,
  setGroupMessageList,
  updateGroupMessageList,
  delGroupMessageList,
  removeMessages,
  setGroupNames,
  deleteGroupName,
  setGroupOperationStatus,
  setUserChatList,
  setMessageDownload,
  setSelectedPerson,
  setWrittenTexts,
} = slice.actions;
export const messageReducer = slice.reducer;

/** Runs requests for the unread counts, and changes to them, which make the answers to earlier requests outdated. */
export const inNoticeOrder = inOrder(<Value>(work: () => Value | Promise<Value>) => work());

/** Loads the unread notices in the background. */
export async function getUserMessageCache(dispatch: Dispatch) {
  const count = async () => expectSuccess(await getUserMessageStat({ body: {} }));
  const answer = await inNoticeOrder(count).catch(reportError);
  if (!answer?.isNewest) return;
  const items = (answer.value.Data ?? []).map(({ Type, UnreadCount, UserMessage }) => {
    const { ID, ...latest } = UserMessage ?? {};
    return [Type, { ...latest, messageID: ID, UnreadCount: Number(UnreadCount) || 0 }];
  });
  dispatch(getUserMessageCount(Object.fromEntries(items)));
}

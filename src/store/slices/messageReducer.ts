import { createAction, createReducer, type Dispatch } from '@reduxjs/toolkit';
import type { MessageType, UserMessage } from '#/net/contract/messages';
import { getUserMessageStat } from '#/net/endpoints/messages';
import type { ChatMessage } from '#/platform/chatProtocol';

/** A chat message with what the app adds to it. `elemType` 11 is the app's own time divider. */
export interface ImMessage extends ChatMessage {
  isSelf?: boolean;
  /** 1 while it is being sent, 3 when that failed. */
  status?: number;
  /** 0 to 100. */
  progress?: number;
}

/** The latest notice of one kind and how many are unread. */
export interface MessageCategoryStat extends Omit<UserMessage, 'ID'> {
  UnreadCount: number;
  messageID: number;
}

type MessageItems = Partial<Record<MessageType, MessageCategoryStat>>;

/** Messages of a chat, newest first, by the peer's chat id or the group's id. */
type MessageLists = Partial<Record<string, ImMessage[]>>;

interface GroupOperations {
  /** Of the last event in any group. */
  timeStamp?: number;
  [groupID: string]: { dismissed: true } | number | undefined;
}

interface Conversation {
  conversationID: string;
}

const initialState = {
  /** Unread chat messages. */
  userMessageCount: 0,
  messageItems: {} as MessageItems,
  conversations: [] as Conversation[],
  c2cMessageList: {} as MessageLists,
  groupMessageList: {} as MessageLists,
  groupOperationStatus: {} as GroupOperations,
  /** Percentages by `msgID`. */
  messageDownload: {} as Partial<Record<string, number>>,
};

export const setUserMessageCount = createAction<number>('USER_MESSAGE_COUNT');
export const getUserMessageCount = createAction<MessageItems>('USER_MESSAGE_USER_COUNT');
export const setUserConversation = createAction<Conversation[]>('USER_CONVERSATION_LIST');
export const setC2CMessageList = createAction<{ chatUserId: string; message: ImMessage[] }>(
  'USER_C2C_HISTORY_MESSAGE_LIST',
);
export const progressC2CMessage = createAction<{ chatUserId: string; message: ImMessage; progress: number }>(
  'USER_C2C_HISTORY_MESSAGE_PROGRESS',
);
export const setGroupMessageList = createAction<{ groupID: string; message: ImMessage[] }>(
  'USER_GROUP_HISTORY_MESSAGE_LIST',
);
export const progressGroupMessage = createAction<{ groupID: string; message: ImMessage; progress: number }>(
  'USER_GROUP_HISTORY_MESSAGE_PROGRESS',
);
export const delGroupMessageList = createAction<{ groupID: string }>('USER_GROUP_HISTORY_MESSAGE_LIST_CLEAN');
export const setGroupOperationStatus = createAction<GroupOperations>('USER_GROUP_OPERATION_STATUS_UPDATE');
export const setMessageDownload = createAction<{ msgID: string; progress: number }>('USER_MESSAGE_DOWNLOAD_PROGRESS');
/** Nothing of one user's chats may meet the next one. */
export const cleanMessages = createAction('USER_MESSAGE_CLEAN');

/** All that waits for the user: chat messages and notices. */
export const getUnreadTotal = ({ userMessageCount, messageItems }: typeof initialState) =>
  Object.values(messageItems).reduce((sum, { UnreadCount }) => sum + UnreadCount, userMessageCount);

/** Asks for the unread notices; nobody waits for it. */
export async function getUserMessageCache(dispatch: Dispatch) {
  const answer = await getUserMessageStat({ body: {} }).catch(() => undefined);
  if (answer?.Code !== 1000) return;
  const items = (answer.Data ?? []).map(({ Type, UnreadCount = 0, UserMessage: { ID, ...latest } }) => [
    Type,
    { ...latest, messageID: ID, UnreadCount },
  ]);
  dispatch(getUserMessageCount(Object.fromEntries(items)));
}

const DIVIDER = 11;
const DIVIDER_GAP = 300;

const dividerAt = (timestamp: number): ImMessage => ({
  msgID: `time-divider-${timestamp}`,
  elemType: DIVIDER,
  timestamp,
  userID: '',
  sender: '',
  isSelf: false,
});

/** Sorts a chat newest first and puts a divider before each message that follows a pause. */
function arrange(messages: ImMessage[]) {
  const oldestFirst = [...messages].sort((a, b) => b.timestamp - a.timestamp).reverse();
  const arranged: ImMessage[] = [];
  for (const message of oldestFirst) {
    const previous = arranged.at(-1)?.timestamp;
    const isAfterPause = previous === undefined || (previous && message.timestamp - previous > DIVIDER_GAP);
    if (message.elemType !== DIVIDER && isAfterPause) arranged.push(dividerAt(message.timestamp));
    arranged.push(message);
  }
  return arranged.reverse();
}

/** Messages that the chat holds already stay as they are. */
function addMessages(lists: MessageLists, key: string, messages: ImMessage[]): MessageLists {
  const known = lists[key] ?? [];
  const fresh = messages.filter(({ msgID }) => !known.some((message) => message.msgID === msgID));
  return { ...lists, [key]: arrange([...known, ...fresh]) };
}

function showProgress(lists: MessageLists, key: string, message: ImMessage, progress: number): MessageLists {
  const known = lists[key] ?? [];
  const isKnown = known.some(({ msgID }) => msgID === message.msgID);
  const next = isKnown
    ? known.map((old) => (old.msgID === message.msgID ? { ...message, progress } : old))
    : [...known, message];
  return { ...lists, [key]: arrange(next) };
}

/** Chats and notices; held in memory only. */
export const messageReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(setUserMessageCount, (state, { payload }) => ({ ...state, userMessageCount: payload }))
    .addCase(getUserMessageCount, (state, { payload }) => ({ ...state, messageItems: payload }))
    .addCase(setUserConversation, (state, { payload }) => ({ ...state, conversations: payload }))
    .addCase(setC2CMessageList, (state, { payload: { chatUserId, message } }) => ({
      ...state,
      c2cMessageList: addMessages(state.c2cMessageList, chatUserId, message),
    }))
    .addCase(progressC2CMessage, (state, { payload: { chatUserId, message, progress } }) => ({
      ...state,
      c2cMessageList: showProgress(state.c2cMessageList, chatUserId, message, progress),
    }))
    .addCase(setGroupMessageList, (state, { payload: { groupID, message } }) => ({
      ...state,
      groupMessageList: addMessages(state.groupMessageList, groupID, message),
    }))
    .addCase(progressGroupMessage, (state, { payload: { groupID, message, progress } }) => ({
      ...state,
      groupMessageList: showProgress(state.groupMessageList, groupID, message, progress),
    }))
    .addCase(delGroupMessageList, (state, { payload }) => ({
      ...state,
      groupMessageList: { ...state.groupMessageList, [payload.groupID]: [] },
    }))
    .addCase(setGroupOperationStatus, (state, { payload }) => ({
      ...state,
      groupOperationStatus: { ...state.groupOperationStatus, ...payload },
    }))
    .addCase(setMessageDownload, (state, { payload: { msgID, progress } }) => ({
      ...state,
      messageDownload: { ...state.messageDownload, [msgID]: progress },
    }))
    .addCase(cleanMessages, () => initialState),
);

import { createAction, type Dispatch } from '@reduxjs/toolkit';
import type { MessageType } from '#/net/contract/messages';
import { getUserMessageStat } from '#/net/endpoints/messages';
import { ignoreError } from '#/platform/ignoreError';
import { merge, set } from '../changes';
import {
  type ImMessage,
  type MessageItems,
  type GroupOperations,
  type Conversation,
  type GroupChat,
  type SelectedPerson,
  messageReducer,
} from '../slices/messageReducer';

export const setUserMessageCount = createAction<number>('USER_MESSAGE_COUNT');
export const getUserMessageCount = createAction<MessageItems>('USER_MESSAGE_USER_COUNT');
export const updateUserMessageCount = createAction<{ type: MessageType; unreadCount: number }>(
  'USER_MESSAGE_USER_COUNT_UPDATE',
);
export const setUserConversation = createAction<Conversation[]>('USER_CONVERSATION_LIST');
export const setC2CMessageList = createAction<{ chatUserId: string; message: ImMessage[] }>(
  'USER_C2C_HISTORY_MESSAGE_LIST',
);
/** Lays the outcome of a sent message over what is known of it. */
export const updateC2CMessageList = createAction<{ chatUserId: string; message: ImMessage }>(
  'USER_C2C_HISTORY_MESSAGE_LIST_UPDATE',
);
export const progressC2CMessage = createAction<{ chatUserId: string; message: ImMessage; progress: number }>(
  'USER_C2C_HISTORY_MESSAGE_PROGRESS',
);
export const delC2CMessageList = createAction<{ chatUserId: string }>('USER_C2C_HISTORY_MESSAGE_LIST_CLEAN');
export const setGroupMessageList = createAction<{ groupID: string; message: ImMessage[] }>(
  'USER_GROUP_HISTORY_MESSAGE_LIST',
);
export const updateGroupMessageList = createAction<{ groupID: string; message: ImMessage }>(
  'USER_GROUP_HISTORY_MESSAGE_LIST_UPDATE',
);
export const progressGroupMessage = createAction<{ groupID: string; message: ImMessage; progress: number }>(
  'USER_GROUP_HISTORY_MESSAGE_PROGRESS',
);
export const delGroupMessageList = createAction<{ groupID: string }>('USER_GROUP_HISTORY_MESSAGE_LIST_CLEAN');
export const setGroupNames = createAction<Record<string, string>>('USER_GROUP_NAMES');
export const deleteGroupName = createAction('USER_GROUP_NAME_DELETE', (groupID: string) => ({ payload: { groupID } }));
export const setGroupOperationStatus = createAction<GroupOperations>('USER_GROUP_OPERATION_STATUS_UPDATE');
export const setUserChatList = createAction('USER_GROUP_CHAT_LIST', (groups: GroupChat[] = []) => ({
  payload: groups,
}));
export const setMessageDownload = createAction<{ msgID: string; progress: number }>('USER_MESSAGE_DOWNLOAD_PROGRESS');
/** With `isInit` people are added to those who are selected already. */
export const setSelectedPerson = createAction<{ data?: SelectedPerson[]; isClean?: boolean; isInit?: boolean }>(
  'USER_MESSAGE_CHAT_SELECT_PERSON',
);

/** Asks for the unread notices; nobody waits for it. */
export async function getUserMessageCache(dispatch: Dispatch) {
  const answer = await getUserMessageStat({ body: {} }).catch(ignoreError);
  if (answer?.Code !== 1000) return;
  const items = (answer.Data ?? []).map(({ Type, UnreadCount, UserMessage }) => {
    const { ID, ...latest } = UserMessage ?? {};
    return [Type, { ...latest, messageID: ID, UnreadCount: Number(UnreadCount) || 0 }];
  });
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
function addMessages(known: ImMessage[] = [], messages: ImMessage[]) {
  const fresh = messages.filter(({ msgID }) => !known.some((message) => message.msgID === msgID));
  return arrange([...known, ...fresh]);
}

/** Replaces the message that has the same id, or adds it. */
function putMessage(known: ImMessage[] = [], message: ImMessage, replace: (old: ImMessage) => ImMessage) {
  const at = known.findIndex(({ msgID }) => msgID === message.msgID);
  return arrange(at < 0 ? [...known, message] : known.with(at, replace(known[at]!)));
}

/** Each person once. */
const unite = (people: SelectedPerson[]) =>
  people.filter(({ ID }, at) => people.findIndex((other) => other.ID === ID) === at);

messageReducer.addCases((builder) =>
  builder
    .addCase(setUserMessageCount, set('userMessageCount'))
    .addCase(getUserMessageCount, set('messageItems'))
    .addCase(updateUserMessageCount, ({ messageItems }, { payload: { type, unreadCount } }) => {
      const item = messageItems[type];
      if (item) item.UnreadCount = unreadCount;
    })
    .addCase(setUserConversation, set('conversations'))
    .addCase(setC2CMessageList, ({ c2cMessageList: chats }, { payload: { chatUserId, message } }) => {
      chats[chatUserId] = addMessages(chats[chatUserId], message);
    })
    .addCase(updateC2CMessageList, ({ c2cMessageList: chats }, { payload: { chatUserId, message } }) => {
      chats[chatUserId] = putMessage(chats[chatUserId], message, (old) => ({ ...old, ...message }));
    })
    .addCase(progressC2CMessage, ({ c2cMessageList: chats }, { payload: { chatUserId, message, progress } }) => {
      chats[chatUserId] = putMessage(chats[chatUserId], message, () => ({ ...message, progress }));
    })
    .addCase(delC2CMessageList, ({ c2cMessageList: chats }, { payload }) => {
      chats[payload.chatUserId] = [];
    })
    .addCase(setGroupMessageList, ({ groupMessageList: chats }, { payload: { groupID, message } }) => {
      chats[groupID] = addMessages(chats[groupID], message);
    })
    .addCase(updateGroupMessageList, ({ groupMessageList: chats }, { payload: { groupID, message } }) => {
      chats[groupID] = putMessage(chats[groupID], message, (old) => ({ ...old, ...message }));
    })
    .addCase(progressGroupMessage, ({ groupMessageList: chats }, { payload: { groupID, message, progress } }) => {
      chats[groupID] = putMessage(chats[groupID], message, () => ({ ...message, progress }));
    })
    .addCase(delGroupMessageList, ({ groupMessageList: chats }, { payload }) => {
      chats[payload.groupID] = [];
    })
    .addCase(setGroupNames, merge('groupNames'))
    .addCase(deleteGroupName, ({ groupNames }, { payload }) => {
      delete groupNames[payload.groupID];
    })
    .addCase(setGroupOperationStatus, merge('groupOperationStatus'))
    .addCase(setUserChatList, set('userChatList'))
    .addCase(setMessageDownload, ({ messageDownload }, { payload: { msgID, progress } }) => {
      messageDownload[msgID] = progress;
    })
    .addCase(setSelectedPerson, (state, { payload: { data = [], isClean, isInit } }) => {
      const isAdding = isInit && state.selectedData.length > 0;
      const selected = isAdding ? unite([...state.selectedData, ...data]) : data;
      state.selectedData = isClean ? [] : selected;
    }),
);

import { createAction, type Dispatch, original } from '@reduxjs/toolkit';
import type { MessageType } from '#/net/contract/messages';
import { getUserMessageStat } from '#/net/endpoints/messages';
import { isSuccess } from '#/net/returnCodes';
import { ignoreError } from '#/platform/ignoreError';
import type { Conversation, ImMessage } from '#/platform/vendors/chatProtocol';
import { merge, set } from '../changes';
import {
  type GroupChat,
  type GroupOperations,
  type MessageItems,
  type MessageLists,
  messageReducer,
  type SelectedPerson,
} from '../slices/messageReducer';
import { addMessages, putMessage } from './messageLists';

/** The SDK's total may come as a string. */
export const setUserMessageCount = createAction('USER_MESSAGE_COUNT', (count: number | string) => ({
  payload: Number(count) || 0,
}));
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
  if (!isSuccess(answer)) return;
  const items = (answer.Data ?? []).map(({ Type, UnreadCount, UserMessage }) => {
    const { ID, ...latest } = UserMessage ?? {};
    return [Type, { ...latest, messageID: ID, UnreadCount: Number(UnreadCount) || 0 }];
  });
  dispatch(getUserMessageCount(Object.fromEntries(items)));
}

/** Chats of thousands of messages are changed as they are, since a draft wraps every one that is looked at. */
function change(chats: MessageLists, chat: string, rule: (known: ImMessage[]) => ImMessage[]) {
  chats[chat] = rule(original(chats)?.[chat] ?? []);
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
    .addCase(setC2CMessageList, ({ c2cMessageList }, { payload: { chatUserId, message } }) =>
      change(c2cMessageList, chatUserId, (known) => addMessages(known, message)),
    )
    .addCase(updateC2CMessageList, ({ c2cMessageList }, { payload: { chatUserId, message } }) =>
      change(c2cMessageList, chatUserId, (known) => putMessage(known, message, (old) => ({ ...old, ...message }))),
    )
    .addCase(progressC2CMessage, ({ c2cMessageList }, { payload: { chatUserId, message, progress } }) =>
      change(c2cMessageList, chatUserId, (known) => putMessage(known, message, () => ({ ...message, progress }))),
    )
    .addCase(delC2CMessageList, ({ c2cMessageList: chats }, { payload }) => {
      chats[payload.chatUserId] = [];
    })
    .addCase(setGroupMessageList, ({ groupMessageList }, { payload: { groupID, message } }) =>
      change(groupMessageList, groupID, (known) => addMessages(known, message)),
    )
    .addCase(updateGroupMessageList, ({ groupMessageList }, { payload: { groupID, message } }) =>
      change(groupMessageList, groupID, (known) => putMessage(known, message, (old) => ({ ...old, ...message }))),
    )
    .addCase(progressGroupMessage, ({ groupMessageList }, { payload: { groupID, message, progress } }) =>
      change(groupMessageList, groupID, (known) => putMessage(known, message, () => ({ ...message, progress }))),
    )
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

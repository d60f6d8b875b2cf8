import type { ImMessage } from '#/platform/chat/chatProtocol';
import { setC2CMessageList, setGroupMessageList } from '#/store/slices/messageReducer';
import { store } from '#/store/store';
import { getGroupHistoryMessageList } from './groups';
import { getC2CHistoryMessageList, type HistoryPage } from './messages';

/** A chat's messages, at the service and in the store. */
export interface HeldChat {
  /** The other person's chat id, or the group's id. */
  id: string;
  /** Returns the stored messages, newest first. */
  getMessages(): ImMessage[];
  load(page: HistoryPage): ReturnType<typeof getC2CHistoryMessageList>;
  add(messages: ImMessage[]): void;
}

const { dispatch, getState } = store;

export const chatWithPerson = (chatUserId: string): HeldChat => ({
  id: chatUserId,
  getMessages: () => getState().messageReducer.c2cMessageList[chatUserId] ?? [],
  load: (page) => getC2CHistoryMessageList({ userID: chatUserId, ...page }),
  add: (message) => dispatch(setC2CMessageList({ chatUserId, message })),
});

export const chatOfGroup = (groupID: string): HeldChat => ({
  id: groupID,
  getMessages: () => getState().messageReducer.groupMessageList[groupID] ?? [],
  load: (page) => getGroupHistoryMessageList({ groupID, ...page }),
  add: (message) => dispatch(setGroupMessageList({ groupID, message })),
});

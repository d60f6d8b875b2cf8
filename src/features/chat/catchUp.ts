import { ignoreError } from '#/platform/ignoreError';
import type { ChatResult, ImMessage } from '#/platform/vendors/chatProtocol';
import {
  delC2CMessageList,
  delGroupMessageList,
  setC2CMessageList,
  setGroupMessageList,
} from '#/store/slices/messageReducer';
import { isArrived, timeElemType } from '#/store/slices/messageLists';
import { store } from '#/store/store';
import { getGroupHistoryMessageList } from './groups';
import { getC2CHistoryMessageList } from './messages';

/** Small pages, as most chats have missed few messages. */
const PAGE = 15;
const MOST = 500;

/** A chat whose messages are in the store. */
interface HeldChat {
  /** Messages of the chat, newest first. */
  messages: ImMessage[];
  load(lastMsgID: string | null): Promise<ChatResult<ImMessage[]>>;
  add(message: ImMessage[]): void;
  empty(): void;
}

function getHeldChats(): HeldChat[] {
  const { dispatch, getState } = store;
  const { c2cMessageList, groupMessageList } = getState().messageReducer;
  return [
    ...Object.entries(c2cMessageList).map(([chatUserId, messages = []]) => ({
      messages,
      load: (lastMsgID: string | null) => getC2CHistoryMessageList({ userID: chatUserId, count: PAGE, lastMsgID }),
      add: (message: ImMessage[]) => dispatch(setC2CMessageList({ chatUserId, message })),
      empty: () => dispatch(delC2CMessageList({ chatUserId })),
    })),
    ...Object.entries(groupMessageList).map(([groupID, messages = []]) => ({
      messages,
      load: (lastMsgID: string | null) => getGroupHistoryMessageList({ groupID, count: PAGE, lastMsgID }),
      add: (message: ImMessage[]) => dispatch(setGroupMessageList({ groupID, message })),
      empty: () => dispatch(delGroupMessageList({ groupID })),
    })),
  ];
}

/**
 * Loads the messages that a chat has missed. If there are too many, only the newest and the unsent ones are kept, and
 * the others load again when the user scrolls up.
 */
export async function fillGap({ messages, load, add, empty }: HeldChat) {
  const lastKnown = messages.find(isArrived)?.msgID;
  const missed: ImMessage[] = [];
  let isWhole = !lastKnown;
  while (!isWhole && missed.length < MOST) {
    const { code, data = [] } = await load(missed.at(-1)?.msgID ?? null);
    if (code !== 0) return;
    missed.push(...data.map((message) => ({ ...message, progress: 100 })));
    isWhole = !data.length || data.some(({ msgID }) => msgID === lastKnown);
  }
  if (!isWhole) {
    empty();
    missed.push(...messages.filter((message) => message.elemType !== timeElemType && !isArrived(message)));
  }
  if (missed.length) add(missed);
}

/** Loads missed messages of all chats in the store, after a time without events. */
export const catchUp = () => Promise.all(getHeldChats().map(fillGap)).catch(ignoreError);

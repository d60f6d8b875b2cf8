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

/** Most chats have missed nothing or little. */
const PAGE = 15;
const MOST = 500;

/** A chat whose messages the app holds. */
interface HeldChat {
  /** The newest first. */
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
 * Adds what a chat has had since the last message that is known. When that is too much, only the latest messages and
 * what could not be sent stay: the others come back on the way up.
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

/** Brings the held chats up to date after a time in which the app has heard nothing. */
export const catchUp = () => Promise.all(getHeldChats().map(fillGap)).catch(ignoreError);

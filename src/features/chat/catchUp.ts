import { frontRoute } from '#/navigation';
import { reportError } from '#/platform/reportError';
import type { ChatResult, ImMessage } from '#/platform/chat/chatProtocol';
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
  id: string;
  /** Returns the messages that the chat has now, newest first. */
  getMessages(): ImMessage[];
  load(lastMsgID: string | null): Promise<ChatResult<ImMessage[]>>;
  add(message: ImMessage[]): void;
  empty(): void;
}

const { dispatch, getState } = store;

const chatWith = (chatUserId: string): HeldChat => ({
  id: chatUserId,
  getMessages: () => getState().messageReducer.c2cMessageList[chatUserId] ?? [],
  load: (lastMsgID) => getC2CHistoryMessageList({ userID: chatUserId, count: PAGE, lastMsgID }),
  add: (message) => dispatch(setC2CMessageList({ chatUserId, message })),
  empty: () => dispatch(delC2CMessageList({ chatUserId })),
});

const chatOf = (groupID: string): HeldChat => ({
  id: groupID,
  getMessages: () => getState().messageReducer.groupMessageList[groupID] ?? [],
  load: (lastMsgID) => getGroupHistoryMessageList({ groupID, count: PAGE, lastMsgID }),
  add: (message) => dispatch(setGroupMessageList({ groupID, message })),
  empty: () => dispatch(delGroupMessageList({ groupID })),
});

/** All chats in the store, the open one first. */
function getHeldChats() {
  const { c2cMessageList, groupMessageList } = getState().messageReducer;
  const { groupID, chatUserId = groupID } = (frontRoute()?.params ?? {}) as { groupID?: string; chatUserId?: string };
  const chats = [...Object.keys(c2cMessageList).map(chatWith), ...Object.keys(groupMessageList).map(chatOf)];
  return chats.sort((one, other) => Number(other.id === chatUserId) - Number(one.id === chatUserId));
}

/**
 * Loads the messages that a chat has missed. If there are too many, only the newest and the unsent ones are kept, and
 * the others load again when the user scrolls up. Resolves with whether it succeeded.
 */
async function fillGap({ getMessages, load, add, empty }: HeldChat, known: Set<string>) {
  const missed: ImMessage[] = [];
  let isWhole = !known.size;
  while (!isWhole && missed.length < MOST) {
    const { code, data = [] } = await load(missed.at(-1)?.msgID ?? null);
    if (code !== 0) return false;
    missed.push(...data.map((message) => ({ ...message, progress: 100 })));
    isWhole = !data.length || data.some(({ msgID }) => known.has(msgID));
  }
  if (!isWhole) {
    missed.push(...getMessages().filter(({ msgID, elemType }) => elemType !== timeElemType && !known.has(msgID)));
    empty();
  }
  if (missed.length) add(missed);
  return true;
}

const getKnown = ({ getMessages }: HeldChat) =>
  new Set(
    getMessages()
      .filter(isArrived)
      .map(({ msgID }) => msgID),
  );

/**
 * For each chat that may have missed messages, those that had arrived before. Kept until the gap is filled, since newer
 * messages may arrive first, and filling it may fail.
 */
let gaps = new Map<string, Set<string>>();

/**
 * Loads missed messages of all chats in the store, after a time without events. One chat follows another, since the
 * service limits the requests per second. A newer call replaces this one.
 */
export async function catchUp() {
  const chats = getHeldChats();
  const own = (gaps = new Map(chats.map((chat) => [chat.id, gaps.get(chat.id) ?? getKnown(chat)])));
  for (const chat of chats) {
    if (own !== gaps) return;
    const isFilled = await fillGap(chat, own.get(chat.id)!).catch(reportError);
    if (isFilled) own.delete(chat.id);
  }
}

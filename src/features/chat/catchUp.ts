import { frontRoute } from '#/navigation';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { reportError } from '#/platform/reportError';
import { isArrived } from '#/store/slices/messageLists';
import { removeMessages, setGroupOperationStatus } from '#/store/slices/messageReducer';
import { store } from '#/store/store';
import { enterChats, isInChats, setUserUnreadMessageCount } from './enterChats';
import { chatOfGroup, chatWithPerson, type HeldChat } from './heldChats';

/** Small pages, as most chats have missed few messages. */
const PAGE = 15;
/** Number of missed messages after which no more are loaded. */
const MAX_MISSED = 500;

const { dispatch, getState } = store;

/** All chats in the store, the open one first. */
function getHeldChats() {
  const { c2cMessageList, groupMessageList } = getState().messageReducer;
  const open = frontRoute()?.params as { groupID?: string; chatUserId?: string } | undefined;
  const openId = open?.chatUserId ?? open?.groupID;
  const chats = [...Object.keys(c2cMessageList).map(chatWithPerson), ...Object.keys(groupMessageList).map(chatOfGroup)];
  return chats.sort((one, other) => Number(other.id === openId) - Number(one.id === openId));
}

/**
 * Loads the messages that a chat has missed, and removes those that are no longer in the loaded pages. If there are too
 * many, only the newest remain, and the others load again when the user scrolls up. Resolves with whether it succeeded.
 */
async function fillGap({ load, add }: HeldChat, known: ImMessage[]) {
  // A chat without known messages needs only its newest page.
  const newestKnown = known[0]?.timestamp ?? Infinity;
  const loaded: ImMessage[] = [];
  let isWholeHistory = false;
  let reachesKnown = false;
  while (!isWholeHistory && !reachesKnown && loaded.length < MAX_MISSED) {
    const { code, data = [] } = await load({ count: PAGE, last: loaded.at(-1) });
    if (code !== 0) return false;
    // With this `progress`, the chat does not download their files.
    loaded.push(...data.map((message) => ({ ...message, progress: 100 })));
    isWholeHistory = data.length < PAGE;
    reachesKnown = !isWholeHistory && data.at(-1)!.timestamp < newestKnown;
  }
  const loadedIds = new Set(loaded.map(({ msgID }) => msgID));
  // Known messages that are older than the loaded ones stay only if no gap lies between them.
  const keptUntil = reachesKnown ? loaded.at(-1)!.timestamp : -Infinity;
  const gone = known.filter(({ msgID, timestamp }) => !loadedIds.has(msgID) && timestamp > keptUntil);
  dispatch(removeMessages(gone.map(({ msgID }) => msgID)));
  add(loaded);
  return true;
}

/**
 * For each chat that may have missed messages, those that had arrived before. Kept until the gap is filled, since newer
 * messages may arrive first, and filling it may fail. Each call makes a new map, by which an older call sees that it ends.
 */
let gaps = new Map<string, ImMessage[]>();

/**
 * After a time without events, loads the number of unread messages, and the messages that the chats in the store have
 * missed. The chats load one after another, since the service limits the requests per second. A newer call replaces
 * this one.
 */
export async function catchUp() {
  const chats = getHeldChats();
  const ownGaps = new Map(
    chats.map((chat) => {
      // If the chat was empty at the first lost connection, the gap begins after the messages received since.
      const known = gaps.get(chat.id);
      return [chat.id, known?.length ? known : chat.getMessages().filter(isArrived)];
    }),
  );
  gaps = ownGaps;
  if (!(await enterChats())) return;
  void setUserUnreadMessageCount(dispatch);
  // Group screens have to reload, since they received no events about changes.
  dispatch(setGroupOperationStatus({ timeStamp: Date.now() }));
  for (const chat of chats) {
    if (ownGaps !== gaps || !isInChats()) return;
    const isFilled = await fillGap(chat, ownGaps.get(chat.id)!).catch(reportError);
    if (isFilled) ownGaps.delete(chat.id);
  }
}

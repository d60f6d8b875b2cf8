import { type ImMessage, MessageStatus } from '#/platform/vendors/chatProtocol';

/** The `elemType` of the app's own entries that show the time between messages. */
export const timeElemType = 11;

/** In seconds. */
const PAUSE = 300;

const isDivider = ({ elemType }: ImMessage) => elemType === timeElemType;

const dividerAt = (timestamp: number): ImMessage => ({
  msgID: `time-divider-${timestamp}`,
  elemType: timeElemType,
  timestamp,
  userID: '',
  sender: '',
  isSelf: false,
});

/** Within one second: the time first, then what the service has counted, then what is still under way. */
const rankOf = (message: ImMessage) => (isDivider(message) ? -1 : (message.seq ?? Infinity));

function byAge(a: ImMessage, b: ImMessage) {
  if (a.timestamp !== b.timestamp) return b.timestamp - a.timestamp;
  const [rankA, rankB] = [rankOf(a), rankOf(b)];
  return rankA === rankB ? 0 : rankB > rankA ? 1 : -1;
}

/** Sorts a chat newest first and puts a time divider before each message that follows a pause. */
function arrange(messages: ImMessage[]) {
  const oldestFirst = [...messages].sort(byAge).reverse();
  const arranged: ImMessage[] = [];
  oldestFirst.forEach((message, at) => {
    // A sent message takes the service's time, and leaves the divider of its former one behind.
    if (isDivider(message) && oldestFirst[at + 1]?.timestamp !== message.timestamp) return;
    const previous = arranged.at(-1)?.timestamp;
    const isAfterPause = previous === undefined || (previous && message.timestamp - previous > PAUSE);
    if (!isDivider(message) && isAfterPause) arranged.push(dividerAt(message.timestamp));
    arranged.push(message);
  });
  return arranged.reverse();
}

/** The service has the message. */
export const isArrived = (message: ImMessage) =>
  !isDivider(message) && message.status !== MessageStatus.sending && message.status !== MessageStatus.failed;

/** Messages that the chat holds already stay as they are, but for one that has arrived after all. */
export function addMessages(known: ImMessage[], messages: ImMessage[]) {
  const held = new Map(known.map((message) => [message.msgID, message]));
  const fresh = messages.filter((message) => {
    const old = held.get(message.msgID);
    return !old || (isArrived(message) && !isArrived(old));
  });
  if (!fresh.length) return known;
  const replaced = new Set(fresh.map(({ msgID }) => msgID));
  return arrange([...fresh, ...known.filter(({ msgID }) => !replaced.has(msgID))]);
}

/** Replaces the message that has the same id, or adds it. */
export function putMessage(known: ImMessage[], message: ImMessage, replace: (old: ImMessage) => ImMessage) {
  const at = known.findIndex(({ msgID }) => msgID === message.msgID);
  return arrange(at < 0 ? [message, ...known] : known.with(at, replace(known[at]!)));
}

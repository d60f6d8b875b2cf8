import { type ImMessage, MessageStatus } from '#/platform/chat/chatProtocol';

/** The `elemType` of time dividers, which the app itself adds between messages. */
export const timeElemType = 11;

/** A pause of this many seconds between two messages gets a time divider. */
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

/** Order within the same second: time dividers, then sent messages by their number, then pending ones. */
const rankOf = (message: ImMessage) => (isDivider(message) ? -1 : (message.seq ?? Number.MAX_SAFE_INTEGER));

const newestFirst = (a: ImMessage, b: ImMessage) => b.timestamp - a.timestamp || rankOf(b) - rankOf(a);

/** Sorts a chat newest first and adds a time divider before each message after a pause. Those already there stay. */
function arrange(messages: ImMessage[]) {
  // Reversed instead of sorted the other way, so that pending messages of the same second keep their order.
  const oldestFirst = [...messages].sort(newestFirst).reverse();
  const arranged: ImMessage[] = [];
  oldestFirst.forEach((message, index) => {
    // A divider is dropped once its message is withdrawn or, after sending, has taken the server's timestamp.
    if (isDivider(message) && oldestFirst[index + 1]?.timestamp !== message.timestamp) return;
    const previous = arranged.at(-1)?.timestamp;
    const isAfterPause = !!previous && message.timestamp - previous > PAUSE;
    if (!isDivider(message) && (previous === undefined || isAfterPause)) arranged.push(dividerAt(message.timestamp));
    arranged.push(message);
  });
  return arranged.reverse();
}

/** Whether a message has been delivered to the service. */
export const isArrived = (message: ImMessage) =>
  !isDivider(message) && message.status !== MessageStatus.sending && message.status !== MessageStatus.failed;

/** Adds messages to a chat. Those already in the chat keep their state, unless they have been delivered since. */
export function addMessages(known: ImMessage[], messages: ImMessage[]) {
  const knownById = new Map(known.map((message) => [message.msgID, message]));
  const isFresh = (message: ImMessage) => {
    const old = knownById.get(message.msgID);
    return !old || (isArrived(message) && !isArrived(old));
  };
  // New messages are grouped by id, since the service may send one twice.
  const fresh = new Map(messages.filter(isFresh).map((message) => [message.msgID, message]));
  if (!fresh.size) return known;
  return arrange([...fresh.values(), ...known.filter(({ msgID }) => !fresh.has(msgID))]);
}

export function withoutMessages(known: ImMessage[], msgIDs: string[]) {
  const gone = new Set(msgIDs);
  return known.some(({ msgID }) => gone.has(msgID)) ? arrange(known.filter(({ msgID }) => !gone.has(msgID))) : known;
}

/** Merges a message into the one with the same id, or adds it. */
export function putMessage(known: ImMessage[], message: ImMessage) {
  const index = known.findIndex(({ msgID }) => msgID === message.msgID);
  return arrange(index < 0 ? [message, ...known] : known.with(index, { ...known[index]!, ...message }));
}

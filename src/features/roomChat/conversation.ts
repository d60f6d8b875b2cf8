import type { RoomChatMessage } from '#/net/contract/comments';
import { getLiveComments } from '#/net/endpoints/comments';
import { expectSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { onEvent } from '#/utils/appEvents';
import { numberOf, parseObj, textOf } from '#/utils/text/json';
import { eventOf, MqttEntity, type Topic } from './MqttEntity';

const PAGE_SIZE = 10;

/** Maximum number of messages in the list. Above it, the older half is removed; pulling down loads it again. */
const MAX_MESSAGES = 1000;

type Messages = readonly RoomChatMessage[];

const keyOf = ({ CreatedAt, UserID, Text }: RoomChatMessage) => `${CreatedAt} ${UserID} ${Text}`;

/** Validates a message, live or from the history, since anybody can publish on a topic. */
const readMessage = ({ UserID, UserName, Text, CreatedAt }: Partial<Record<keyof RoomChatMessage, unknown>>) => ({
  UserID: numberOf(UserID) ?? 0,
  UserName: textOf(UserName),
  Text: textOf(Text),
  CreatedAt: numberOf(CreatedAt) ?? 0,
});

/**
 * Opens a room's chat: `onChange` is called with its history and all new messages, oldest first and without duplicates,
 * `onMessage` with each message that arrives, live or from the history, even a duplicate.
 */
export function joinConversation(
  topic: Topic,
  onChange: (list: Messages) => void,
  onMessage: (message: RoomChatMessage) => void,
) {
  const broker = new MqttEntity();
  let list: Messages = [];
  let listedKeys = new Set<string>();
  /** How many pages of the history, counted from the newest message, need not be loaded any more. */
  let loadedPages = 0;
  let totalPage = 1;
  /** How often older messages have been removed from the list. */
  let trims = 0;
  let isLoading = false;
  let hasLeft = false;

  /** Passes messages on to `onMessage`, and returns the new ones, which the caller adds to the list. */
  function receive(messages: Messages) {
    const added: RoomChatMessage[] = [];
    for (const message of messages) {
      onMessage(message);
      if (!listedKeys.has(keyOf(message))) added.push(message);
      listedKeys.add(keyOf(message));
    }
    return added;
  }

  function show(next: Messages) {
    list = next;
    onChange(next);
  }

  /** Removes the older messages when new ones arrive: the list then usually stands at its end, so nobody notices. */
  function trimTo(newest: Messages) {
    show(newest);
    listedKeys = new Set(newest.map(keyOf));
    trims += 1;
    loadedPages = 0;
    // Unknown until the next page arrives.
    totalPage = Infinity;
  }

  function append(message: RoomChatMessage) {
    const next = [...list, message];
    if (list.length < MAX_MESSAGES) show(next);
    else trimTo(next.slice(-MAX_MESSAGES / 2));
  }

  async function fetchPage(Offset: number, options?: { showError: boolean }) {
    const body = { Offset, Limit: PAGE_SIZE, Condition: { LiveRoom: topic } };
    const { CommentList = [], TotalPage = 0 } = expectSuccess(await getLiveComments({ body, ...options }));
    return { CommentList: CommentList.map(readMessage), TotalPage };
  }

  async function loadPage() {
    const trimsBefore = trims;
    // After a removal, the list's length tells where to continue: with 500 messages left, at page 51.
    if (trims) loadedPages = Math.max(loadedPages, Math.floor(list.length / PAGE_SIZE));
    const { CommentList, TotalPage } = await fetchPage(loadedPages + 1);
    // Drops the page if messages were removed meanwhile, as there would be a gap.
    if (hasLeft || trims !== trimsBefore) return;
    loadedPages += 1;
    totalPage = TotalPage;
    const earlier = receive(CommentList).reverse();
    if (earlier.length) show([...earlier, ...list]);
    // New messages have shifted the pages, so this one may contain only known messages; then the next page is loaded.
    else if (CommentList.length && loadedPages < totalPage) await loadPage();
  }

  /** Adds what the newest page has of the messages missed during a lost connection, before those received since. */
  async function loadMissed() {
    const last = list.at(-1);
    const { CommentList } = await fetchPage(1, { showError: false });
    const missed = hasLeft ? [] : receive(CommentList).reverse();
    if (!missed.length) return;
    const place = last ? list.indexOf(last) + 1 : 0;
    const before = list.slice(0, place);
    const since = list.slice(place);
    const oldest = keyOf(CommentList.at(-1)!);
    // A short page is the whole history. A full one has to overlap with the messages from before the loss.
    const reachesBack = CommentList.length < PAGE_SIZE || before.some((message) => keyOf(message) === oldest);
    if (reachesBack) show([...before, ...missed, ...since]);
    // There may be a gap. The messages before it are removed; pulling down loads them again.
    else trimTo([...missed, ...since]);
  }

  async function load(request: () => Promise<void>) {
    if (isLoading) return;
    isLoading = true;
    await request().catch(reportError);
    isLoading = false;
  }

  /** Loads the next older page, or repeats a failed request. */
  async function loadOlder() {
    if (loadedPages < totalPage) await load(loadPage);
  }

  const stopListening = onEvent(eventOf(topic), (event) => {
    const published = parseObj(event.text);
    if (event.topic === topic && 'Text' in published) receive([readMessage(published)]).forEach(append);
  });
  // If no page has arrived yet, the first one is still needed.
  const stopCatchingUp = onEvent('BROKER_CONNECTED', () => void load(loadedPages || trims ? loadMissed : loadPage));
  broker.clientSubscribe(topic);
  void loadOlder();

  return {
    loadOlder,
    leave() {
      hasLeft = true;
      stopListening();
      stopCatchingUp();
      broker.clientUnsubscribe(topic);
    },
  };
}

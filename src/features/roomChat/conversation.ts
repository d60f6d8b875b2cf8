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
  /** Progress through the history's pages, newest first; begins anew when older messages are removed from the list. */
  let history = { loadedPages: 0, totalPage: 1, isTrimmed: false };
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
    // The total is unknown until the next page arrives.
    history = { loadedPages: 0, totalPage: Infinity, isTrimmed: true };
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
    const asked = history;
    // After a removal, the list's length tells where to continue: with 500 messages left, at page 51.
    if (asked.isTrimmed) asked.loadedPages = Math.max(asked.loadedPages, Math.floor(list.length / PAGE_SIZE));
    const { CommentList, TotalPage } = await fetchPage(asked.loadedPages + 1);
    // Drops the page if messages were removed meanwhile, as there would be a gap.
    if (hasLeft || history !== asked) return;
    history.loadedPages += 1;
    history.totalPage = TotalPage;
    const earlier = receive(CommentList).reverse();
    if (earlier.length) show([...earlier, ...list]);
    // New messages have shifted the pages, so this one may contain only known messages; then the next page is loaded.
    else if (CommentList.length && history.loadedPages < history.totalPage) await loadPage();
  }

  /** Adds what the newest page has of the messages missed during a lost connection, before those received since. */
  async function loadMissed() {
    const last = list.at(-1);
    const { CommentList } = await fetchPage(1, { showError: false });
    if (hasLeft) return;
    const missed = receive(CommentList).reverse();
    if (!missed.length) return;
    // 0 if the list was empty, or if `last` has been removed meanwhile.
    const place = list.findIndex((message) => message === last) + 1;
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
    if (history.loadedPages < history.totalPage) await load(loadPage);
  }

  const stopListening = onEvent(eventOf(topic), (event) => {
    const published = parseObj(event.text);
    if (event.topic === topic && 'Text' in published) receive([readMessage(published)]).forEach(append);
  });
  // If no page has arrived yet, the first one is still needed.
  const hasHistory = () => history.loadedPages > 0 || history.isTrimmed;
  const stopCatchingUp = onEvent('BROKER_CONNECTED', () => void load(hasHistory() ? loadMissed : loadPage));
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

import type { RoomChatMessage } from '#/net/contract/comments';
import { getLiveComments } from '#/net/endpoints/comments';
import { expectSuccess } from '#/net/returnCodes';
import { onEvent } from '#/utils/appEvents';
import { ignoreError } from '#/platform/ignoreError';
import { parseObj } from '#/utils/text/json';
import { eventOf, MqttEntity, type Topic } from './MqttEntity';

const PAGE_SIZE = 10;

/**
 * Maximum number of messages in the list. When it is exceeded, the older half is removed; pulling down loads it again.
 */
const MAX_LINES = 1000;

type Talks = readonly RoomChatMessage[];

const keyOf = ({ CreatedAt, UserID, Text }: RoomChatMessage) => `${CreatedAt} ${UserID} ${Text}`;

/** Validates messages, since anybody can publish on a topic. */
function readMessages(payload: string): Talks {
  const { UserID, UserName, Text, CreatedAt } = parseObj(payload);
  if (typeof Text !== 'string') return [];
  const name = typeof UserName === 'string' ? UserName : '';
  return [{ UserID: Number(UserID), UserName: name, Text, CreatedAt: Number(CreatedAt) }];
}

/**
 * Opens a room's chat: `update` is called with its history and all new messages, oldest first and without duplicates.
 */
export function joinConversation(topic: Topic, update: (change: (talkList: Talks) => Talks) => void) {
  const broker = new MqttEntity();
  let lines: Talks = [];
  let shown = new Set<string>();
  let trims = 0;
  let loadedPages = 0;
  let totalPage = 1;
  let isLoading = false;
  let hasLeft = false;

  const takeNew = (messages: Talks) => messages.filter((one) => !shown.has(keyOf(one)) && shown.add(keyOf(one)));

  function show(next: Talks) {
    lines = next;
    update(() => next);
  }

  /** Old messages are removed only here: a new one scrolls the list to its end, so the user does not notice. */
  function append(said: Talks) {
    if (lines.length < MAX_LINES) return show([...lines, ...said]);
    show([...lines, ...said].slice(-MAX_LINES / 2));
    shown = new Set(lines.map(keyOf));
    trims += 1;
    loadedPages = 0;
    totalPage = Infinity;
  }

  async function loadPage() {
    const trimsBefore = trims;
    // Continues after the pages whose messages are still in the list.
    if (trims) loadedPages = Math.max(loadedPages, Math.floor(lines.length / PAGE_SIZE));
    const Condition = { LiveRoom: topic };
    const answer = await getLiveComments({ body: { Offset: loadedPages + 1, Limit: PAGE_SIZE, Condition } });
    // Drops the page if messages were removed meanwhile, as there would be a gap.
    if (hasLeft || trims !== trimsBefore) return;
    const { CommentList = [], TotalPage = 0 } = expectSuccess(answer);
    loadedPages += 1;
    totalPage = TotalPage;
    const earlier = takeNew(CommentList).reverse();
    if (earlier.length) show([...earlier, ...lines]);
    // New messages have shifted the pages, so this one may contain only known messages; then the next page is loaded.
    else if (CommentList.length && loadedPages < totalPage) await loadPage();
  }

  /** Loads the next older page, or repeats a failed request. */
  async function loadOlder() {
    if (isLoading || loadedPages >= totalPage) return;
    isLoading = true;
    await loadPage().catch(ignoreError);
    isLoading = false;
  }

  const stopListening = onEvent(eventOf(topic), (message) => {
    const said = message.topic === topic ? takeNew(readMessages(message.text)) : [];
    if (said.length) append(said);
  });
  broker.clientSubscribe(topic);
  void loadOlder();

  return {
    loadOlder,
    leave() {
      hasLeft = true;
      stopListening();
      broker.clientUnsubscribe(topic);
    },
  };
}

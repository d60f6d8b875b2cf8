import type { RoomChatMessage } from '#/net/contract/comments';
import * as older from '#/net/endpoints/older/comments';
import { expectSuccessOrWarn } from '#/net/returnCodes';
import { onEvent } from '#/platform/lifecycle/events';
import { ignoreError } from '#/platform/ignoreError';
import { parseObj } from '#/utils/text/json';
import { eventOf, MqttEntity, type Topic } from './MqttEntity';

const PAGE_SIZE = 10;

/** Past so many lines the older half is let go; it comes back from the history when the user pulls that far. */
const MOST_LINES = 1000;

type Talks = readonly RoomChatMessage[];

const keyOf = ({ CreatedAt, UserID, Text }: RoomChatMessage) => `${CreatedAt} ${UserID} ${Text}`;

/** Anybody can publish on a topic, so a payload may be anything. */
function readMessages(payload: string): Talks {
  const { UserID, UserName, Text, CreatedAt } = parseObj(payload);
  if (typeof Text !== 'string') return [];
  const name = typeof UserName === 'string' ? UserName : '';
  return [{ UserID: Number(UserID), UserName: name, Text, CreatedAt: Number(CreatedAt) }];
}

/** Joins a room's chat: `update` gets its history and all that is said from now on, oldest first and each line once. */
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

  /** Only a new line trims: it takes the list to its end anyway, far from what is dropped. */
  function append(said: Talks) {
    if (lines.length < MOST_LINES) return show([...lines, ...said]);
    show([...lines, ...said].slice(-MOST_LINES / 2));
    shown = new Set(lines.map(keyOf));
    trims += 1;
    loadedPages = 0;
    totalPage = Infinity;
  }

  async function loadPage() {
    const trimsBefore = trims;
    // The pages that the kept lines fill need not be read.
    if (trims) loadedPages = Math.max(loadedPages, Math.floor(lines.length / PAGE_SIZE));
    const Condition = { LiveRoom: topic };
    const answer = await older.getLiveComment({ Offset: loadedPages + 1, Limit: PAGE_SIZE, Condition });
    // After a trim this page would no longer join the oldest line.
    if (hasLeft || trims !== trimsBefore) return;
    const { CommentList = [], TotalPage = 0 } = expectSuccessOrWarn(answer);
    loadedPages += 1;
    totalPage = TotalPage;
    const earlier = takeNew(CommentList).reverse();
    if (earlier.length) show([...earlier, ...lines]);
    // What was said since joining has pushed lines that are shown already into this page.
    else if (CommentList.length && loadedPages < totalPage) await loadPage();
  }

  /** Also asks again for a page that failed. */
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

import type { RoomChatMessage } from '#/net/contract/comments';
import { getLiveComments } from '#/net/endpoints/comments';
import { expectSuccess } from '#/net/returnCodes';
import { onEvent } from '#/utils/appEvents';
import { ignoreError } from '#/platform/ignoreError';
import { parseObj } from '#/utils/text/json';
import { eventOf, MqttEntity, type Topic } from './MqttEntity';

const PAGE_SIZE = 10;

/** Beyond this the older half is dropped. Pulling down loads it again. */
const MAX_LINES = 1000;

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

  /** The list is trimmed only here: a new line scrolls it to its end, so the user does not see lines vanish. */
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
    // Skips the pages whose lines are still there.
    if (trims) loadedPages = Math.max(loadedPages, Math.floor(lines.length / PAGE_SIZE));
    const Condition = { LiveRoom: topic };
    const answer = await getLiveComments({ body: { Offset: loadedPages + 1, Limit: PAGE_SIZE, Condition } });
    // After a trim this page would no longer join the oldest line.
    if (hasLeft || trims !== trimsBefore) return;
    const { CommentList = [], TotalPage = 0 } = expectSuccess(answer);
    loadedPages += 1;
    totalPage = TotalPage;
    const earlier = takeNew(CommentList).reverse();
    if (earlier.length) show([...earlier, ...lines]);
    // Lines that were said since joining have shifted the pages, so this one may hold nothing new.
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

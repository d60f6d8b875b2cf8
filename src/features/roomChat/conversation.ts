import type { RoomChatMessage } from '#/net/contract/comments';
import * as older from '#/net/endpoints/older/comments';
import { expectSuccessOrWarn } from '#/net/returnCodes';
import { onEvent } from '#/platform/events';
import { ignoreError } from '#/utils/ignoreError';
import { parseObj } from '#/utils/json';
import { eventOf, MqttEntity, type Topic } from './MqttEntity';

const PAGE_SIZE = 10;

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
  const shown = new Set<string>();
  let loadedPages = 0;
  let totalPage = 1;
  let isLoading = false;
  let hasLeft = false;

  const takeNew = (messages: Talks) => messages.filter((one) => !shown.has(keyOf(one)) && shown.add(keyOf(one)));

  async function loadPage() {
    const Condition = { LiveRoom: topic };
    const answer = await older.getLiveComment({ Offset: loadedPages + 1, Limit: PAGE_SIZE, Condition });
    if (hasLeft) return;
    const { CommentList = [], TotalPage = 0 } = expectSuccessOrWarn(answer);
    loadedPages += 1;
    totalPage = TotalPage;
    const earlier = takeNew(CommentList).reverse();
    if (earlier.length) update((talkList) => [...earlier, ...talkList]);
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
    if (said.length) update((talkList) => [...talkList, ...said]);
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

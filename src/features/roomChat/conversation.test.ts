import type { RoomChatMessage } from '#/net/contract/comments';
import { getLiveComments } from '#/net/endpoints/comments';
import { pause } from '#/platform/pause';
import { onEvent } from '#/utils/appEvents';
import { joinConversation } from './conversation';

jest.mock('#/net/endpoints/comments', () => ({ getLiveComments: jest.fn() }));
jest.mock('#/utils/appEvents', () => ({ onEvent: jest.fn() }));

const getPage = getLiveComments as unknown as jest.Mock;

async function joinRoom() {
  const history: RoomChatMessage[] = [];
  getPage.mockImplementation(async ({ body: { Offset, Limit } }) => ({
    Code: 1000,
    CommentList: [...history].reverse().slice((Offset - 1) * Limit, Offset * Limit),
    TotalPage: Math.ceil(history.length / Limit),
  }));
  const room = { list: [] as readonly RoomChatMessage[] };
  const { loadOlder } = joinConversation(
    'live_1',
    (list) => (room.list = list),
    () => {},
  );
  await pause(0);
  const listenerOf = (event: string) => (onEvent as jest.Mock).mock.calls.findLast(([name]) => name === event)[1];

  function say(count: number, receive?: (event: object) => void) {
    for (let said = 0; said < count; said += 1) {
      history.push({ UserID: 1, UserName: '阿明', Text: String(history.length), CreatedAt: 1 });
      receive?.({ topic: 'live_1', text: JSON.stringify(history.at(-1)) });
    }
  }
  return {
    room,
    history,
    loadOlder,
    flood: (count: number) => say(count, listenerOf('live')),
    /** Messages that are only in the history, as the connection is lost. */
    sayUnheard: (count: number) => say(count),
    reconnect: listenerOf('BROKER_CONNECTED'),
    /** A message that arrives, but is not in the history. */
    publish: (message: object, topic = 'live_1') => listenerOf('live')({ topic, text: JSON.stringify(message) }),
  };
}

test('a flood keeps only the newest messages, and each pull brings back those before them with one request', async () => {
  const { room, history, flood, loadOlder } = await joinRoom();
  flood(2345);
  const kept = room.list.length;
  expect(kept).toBeLessThanOrEqual(1000);

  getPage.mockClear();
  await loadOlder();
  await loadOlder();
  expect(getPage).toHaveBeenCalledTimes(2);
  // The first page may overlap with the messages that were kept.
  expect(room.list.length).toBeGreaterThan(kept + 10);
  expect(room.list).toEqual(history.slice(-room.list.length));
});

test('a page that was asked for before messages were dropped leaves no gap', async () => {
  const { room, history, flood, loadOlder } = await joinRoom();
  flood(1200);
  const pull = loadOlder();
  flood(600);
  await pull;
  expect(room.list).toEqual(history.slice(-room.list.length));
});

test.each([0, 4, 9, 10, 35])('after a lost connection, %d missed messages leave no gap', async (count) => {
  const { room, history, flood, sayUnheard, reconnect, loadOlder } = await joinRoom();
  flood(30);
  sayUnheard(count);
  reconnect();
  flood(3);
  await pause(0);
  expect(room.list).toEqual(history.slice(-room.list.length));
  // The ten newest messages are loaded; if they include a known one, all earlier ones stay.
  expect(room.list.length === history.length).toBe(count < 10);
  while (room.list.length < history.length) {
    const before = room.list.length;
    await loadOlder();
    expect(room.list.length).toBeGreaterThan(before);
  }
  expect(room.list).toEqual(history);
});

test('invalid fields of a message, live or from the history, count as empty', async () => {
  const { room, history, reconnect, publish } = await joinRoom();
  const invalid = (Text: unknown) => ({ UserID: { toString: 1 }, UserName: { a: 1 }, Text, CreatedAt: [] }) as never;
  const shown = (Text: string) => ({ UserID: 0, UserName: '', Text, CreatedAt: 0 });
  history.push(invalid('早'), invalid({ a: 1 }));
  history.forEach((message) => publish(message));
  expect(room.list).toEqual(['早', ''].map(shown));
  // The reconnection loads all three, of which the first two are known.
  history.push(invalid('晚'));
  reconnect();
  await pause(0);
  expect(room.list).toEqual(['早', '', '晚'].map(shown));
});

test('messages of other rooms, and data without a `Text`, are not shown', async () => {
  const { room, publish } = await joinRoom();
  publish({ Text: '早' }, 'live_2');
  publish({});
  expect(room.list).toEqual([]);
});

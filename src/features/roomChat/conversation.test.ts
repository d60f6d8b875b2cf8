import type { RoomChatMessage } from '#/net/contract/comments';
import { getLiveComments } from '#/net/endpoints/comments';
import { pause } from '#/platform/pause';
import { onEvent } from '#/utils/appEvents';
import { joinConversation } from './conversation';

jest.mock('#/net/endpoints/comments', () => ({ getLiveComments: jest.fn() }));
jest.mock('#/utils/appEvents', () => ({ onEvent: jest.fn() }));
jest.mock('./MqttEntity', () => ({
  eventOf: () => 'live',
  MqttEntity: class {
    clientSubscribe() {}
  },
}));

const getPage = getLiveComments as unknown as jest.Mock;

async function joinRoom() {
  const history: RoomChatMessage[] = [];
  getPage.mockImplementation(async ({ body: { Offset, Limit } }) => ({
    Code: 1000,
    CommentList: [...history].reverse().slice((Offset - 1) * Limit, Offset * Limit),
    TotalPage: Math.ceil(history.length / Limit),
  }));
  const room = { lines: [] as readonly RoomChatMessage[] };
  const { loadOlder } = joinConversation(
    'live_1',
    (change) => (room.lines = change(room.lines)),
    () => {},
  );
  await pause(0);
  const listenerOf = (event: string) => (onEvent as jest.Mock).mock.calls.findLast(([name]) => name === event)[1];

  function say(count: number, hear?: (message: object) => void) {
    for (let said = 0; said < count; said += 1) {
      history.push({ UserID: 1, UserName: '阿明', Text: String(history.length), CreatedAt: 1 });
      hear?.({ topic: 'live_1', text: JSON.stringify(history.at(-1)) });
    }
  }
  return {
    room,
    history,
    loadOlder,
    flood: (count: number) => say(count, listenerOf('live')),
    sayUnheard: (count: number) => say(count),
    reconnect: listenerOf('BROKER_CONNECTED'),
    publish: (line: object, topic = 'live_1') => listenerOf('live')({ topic, text: JSON.stringify(line) }),
  };
}

test('a flood keeps only the newest lines, and each pull brings back those before them with one request', async () => {
  const { room, history, flood, loadOlder } = await joinRoom();
  flood(2345);
  const kept = room.lines.length;
  expect(kept).toBeLessThanOrEqual(1000);

  getPage.mockClear();
  await loadOlder();
  await loadOlder();
  expect(getPage).toHaveBeenCalledTimes(2);
  expect(room.lines.length).toBeGreaterThan(kept + 10);
  expect(room.lines).toEqual(history.slice(-room.lines.length));
});

test('a page that was asked for before lines were dropped leaves no gap', async () => {
  const { room, history, flood, loadOlder } = await joinRoom();
  flood(1200);
  const pull = loadOlder();
  flood(600);
  await pull;
  expect(room.lines).toEqual(history.slice(-room.lines.length));
});

test.each([0, 4, 9, 10, 35])('after a lost connection, %d missed lines leave no gap', async (count) => {
  const { room, history, flood, sayUnheard, reconnect, loadOlder } = await joinRoom();
  flood(30);
  sayUnheard(count);
  reconnect();
  flood(3);
  await pause(0);
  expect(room.lines).toEqual(history.slice(-room.lines.length));
  while (room.lines.length < history.length) {
    const before = room.lines.length;
    await loadOlder();
    expect(room.lines.length).toBeGreaterThan(before);
  }
  expect(room.lines).toEqual(history);
});

test('whatever somebody publishes, the room and its history hold only texts', async () => {
  const { room, history, flood, reconnect, publish } = await joinRoom();
  const odd = { UserID: { toString: 1 }, UserName: { a: 1 }, Text: '早', CreatedAt: [] };
  const textless = { ...odd, Text: { a: 1 } };
  publish(odd);
  publish(textless);
  history.push(textless as never);
  flood(8);
  history.push({ ...odd, Text: '晚' } as never);
  reconnect();
  await pause(0);
  const [first, second, last] = ['早', '', '晚'].map((Text) => ({ UserID: 0, UserName: '', Text, CreatedAt: 0 }));
  expect(room.lines).toEqual([first, second, ...history.slice(1, -1), last]);
});

test('messages of other rooms, and data without a text, are not shown', async () => {
  const { room, publish } = await joinRoom();
  publish({ Text: '早' }, 'live_2');
  publish({});
  expect(room.lines).toEqual([]);
});

import { random } from '../random';
import { createSampleWorld } from '../samples';
import type { Connection, World } from '../world';
import { startReplies } from './replies';
import { groupRoom, privateRoom, say, textOf, tipOf, TIPS } from './rooms';

jest.useFakeTimers({ now: new Date(2026, 5, 1) });

const connectionOf = (owner: string): Connection => ({
  path: '/chat',
  owner,
  topics: new Set(),
  socket: { send: () => {} } as never,
});

/** Connects some of the sample users, and returns the chat IDs of all. */
function connectUsers(world: World, ...present: number[]) {
  const ids = world.users.map(({ info }) => info.ChatUserID);
  present.forEach((place) => world.connections.add(connectionOf(ids[place]!)));
  return ids as [string, string, string];
}

test('people who are not connected answer a message once, but no group event', () => {
  const world = createSampleWorld({ url: '' });
  const [one, other, third] = connectUsers(world, 0, 1);
  const counts = () => world.chatRooms.reduce((sum, { messages }) => sum + messages.length, 0);
  const stop = startReplies(() => world, random(2));
  const before = counts();
  jest.advanceTimersByTime(10_000);
  expect(counts()).toBe(before);

  say(world, privateRoom(world, one, other), one, textOf('在嗎？'));
  say(world, privateRoom(world, one, third), one, textOf('謝謝你！'));
  say(world, groupRoom(world, 'group-1')!, one, textOf('早安'));
  say(world, groupRoom(world, 'group-2')!, one, tipOf(world.users[0]!, { type: TIPS.quit }));
  jest.advanceTimersByTime(20_000);
  stop();
  const last = (peer: string) => privateRoom(world, one, peer).messages.at(-1);
  expect(last(other)?.sender).toBe(one);
  expect(last(third)).toMatchObject({ sender: third, textElem: { text: expect.stringMatching(/客氣/) } });
  expect(groupRoom(world, 'group-1')!.messages.at(-1)?.sender).not.toBe(one);
  // Four messages and two replies.
  expect(counts()).toBe(before + 6);
});

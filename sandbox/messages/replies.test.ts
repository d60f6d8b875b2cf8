import { random } from '../random';
import { createSampleWorld } from '../samples';
import type { Connection } from '../world';
import { startReplies } from './replies';
import { groupRoom, privateRoom, say, textOf, tipOf, TIPS } from './rooms';

jest.useFakeTimers({ now: new Date(2026, 5, 1) });

const connectionOf = (owner: string): Connection => ({
  path: '/chat',
  owner,
  topics: new Set(),
  socket: { send: () => {} } as never,
});

test('only people who are not connected answer, once for each message and never to a group event', () => {
  const world = createSampleWorld({ url: '' });
  const [one = '', other = '', absent = ''] = world.users.map(({ info }) => info.ChatUserID);
  for (const owner of [one, other]) world.connections.add(connectionOf(owner));
  const countMessages = () => world.chatRooms.reduce((sum, { messages }) => sum + messages.length, 0);
  // With this seed, nobody starts a conversation during the test.
  const stop = startReplies(() => world, random(2));
  const before = countMessages();
  jest.advanceTimersByTime(10_000);
  expect(countMessages()).toBe(before);

  say(world, privateRoom(world, one, other), one, textOf('在嗎？'));
  say(world, privateRoom(world, one, absent), one, textOf('謝謝你！'));
  say(world, groupRoom(world, 'group-1')!, one, textOf('早安'));
  say(world, groupRoom(world, 'group-2')!, one, tipOf(world.users[0]!, { type: TIPS.quit }));
  jest.advanceTimersByTime(20_000);
  stop();
  const last = (peer: string) => privateRoom(world, one, peer).messages.at(-1);
  expect(last(other)?.sender).toBe(one);
  expect(last(absent)).toMatchObject({ sender: absent, textElem: { text: expect.stringMatching(/客氣/) } });
  expect(groupRoom(world, 'group-1')!.messages.at(-1)?.sender).not.toBe(one);
  // Four messages and two replies.
  expect(countMessages()).toBe(before + 6);
});

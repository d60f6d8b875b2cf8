import type { ImMessage } from '#/platform/vendors/chatProtocol';
import { fillGap } from './catchUp';

jest.mock('#/store/store', () => ({ store: {} }));
jest.mock('#/platform/vendors/chat', () => ({ chat: {} }));

const message = (number: number, status = 2): ImMessage => ({
  msgID: String(number),
  timestamp: number,
  sender: 'peer',
  elemType: 1,
  status,
});

/** Loads missed messages into a chat that holds `held`; returns the resulting message numbers, newest first. */
async function fill(held: ImMessage[], last: number, answers = Infinity) {
  const calls: string[] = [];
  let left = answers;
  await fillGap({
    messages: held,
    async load(before) {
      if (!left--) return { code: 9508 };
      const end = Number(before ?? last + 1);
      const numbers = Array.from({ length: Math.min(50, end - 1) }, (_, at) => end - 1 - at);
      return { code: 0, data: numbers.map((number) => message(number)) };
    },
    add: (added) => calls.push(`${added[0]?.msgID}–${added.at(-1)?.msgID}`),
    empty: () => calls.push('empty'),
  });
  return calls;
}

const FAILED = 3;

test.each([
  ['a few messages come in one page', [message(90)], 100, ['100–51']],
  ['a long gap is closed as a whole', [message(10)], 130, ['130–1']],
  ['an own message that failed is no sign of what has arrived', [message(95, FAILED), message(10)], 130, ['130–1']],
  [
    'a chat that has moved on too far begins anew, with what waits here',
    [message(700, FAILED), message(5)],
    900,
    ['empty', '900–700'],
  ],
  ['a chat in which nothing has arrived asks for nothing', [message(1, FAILED)], 10, []],
])('%s', async (_, held, last, expected) => {
  expect(await fill(held, last)).toEqual(expected);
});

test('half of a gap is not filled', async () => {
  expect(await fill([message(10)], 130, 1)).toEqual([]);
});

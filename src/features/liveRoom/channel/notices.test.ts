import { readCounts, readGift, readHistory, readLine, readPins } from './notices';

test('the history shows its ten latest lines, the oldest first, and skips what is no record', () => {
  const msgArr: unknown[] = Array.from({ length: 25 }, (_, index) => JSON.stringify({ message: index + 1 }));
  msgArr.splice(2, 3, '{broken}', '[1]', 7);
  expect(readHistory(msgArr).map(({ message }) => message)).toEqual(['10', '9', '8', '7', '6', '2', '1']);
  expect([readHistory(undefined), readHistory(null)]).toEqual([[], []]);
});

test.each([
  [
    { name: null, userId: '7', message: '你好' },
    { name: '', userId: 7, message: '你好' },
  ],
  [
    { name: { first: '甲' }, userId: null, message: 666 },
    { name: '', userId: 0, message: '666' },
  ],
  [
    { name: '甲', userId: { toString: 1 }, message: '你好' },
    { name: '甲', userId: 0, message: '你好' },
  ],
  [{ name: '甲', userId: 7, message: { text: '你好' } }, undefined],
])('a line of %j shows only as text', (said, line) => expect(readLine(said)).toEqual(line));

test('counts are numbers or none', () => {
  expect(readCounts({ likeNum: { $gt: 0 }, popularValue: '12' })).toEqual({ likeNum: undefined, popularValue: 12 });
});

test.each([
  ['{"current":{"id":1},"next":{"id":2}}', [1, 2]],
  ['{"current":null,"next":{"id":2}}', [2]],
  ['{"current":{"id":1},"next":{"id":1}}', [1]],
  ['{"current":{}}', []],
  ['null', []],
  ['', []],
  ['{"current":', undefined],
])('the pins of %p are %j', (content, pins) => expect(readPins(content)).toEqual(pins));

test.each(['', '{', '{"User":{"id":1}}', '{"giftObj":{"num":1}}'])('%p is no gift', (content) =>
  expect(readGift(content)).toBeUndefined(),
);

test('a gift without a number counts as one', () => {
  const content = '{"User":{"id":"7"},"giftObj":{"name":"玫瑰"}}';
  expect(readGift(content)).toMatchObject({ userId: 7, giftName: '玫瑰', giftNum: 1 });
});

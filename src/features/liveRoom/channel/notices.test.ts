import { readCounts, readGift, readHistory, readLine, readPins } from './notices';

test('the history shows the valid ones of its ten newest messages, oldest first', () => {
  const said = (message: number) => JSON.stringify({ message });
  const msgArr = [said(1), said(2), '{broken}', '[1]', null, said(6), said(7), said(8), said(9), said(10), said(11)];
  expect(readHistory(msgArr).map(({ message }) => message)).toEqual(['10', '9', '8', '7', '6', '2', '1']);
  expect([readHistory(undefined), readHistory(null)]).toEqual([[], []]);
});

test.each([
  [{ name: null, userId: '7', message: '你好' }, '', 7, '你好'],
  [{ name: { first: '甲' }, userId: null, message: 666 }, '', 0, '666'],
  // `Number` throws for this ID.
  [{ name: '甲', userId: { toString: 1 }, message: '你好' }, '甲', 0, '你好'],
])('the chat message %j has the name %j, the user ID %i and the text %j', (sent, name, userId, message) =>
  expect(readLine(sent)).toEqual({ name, userId, message }),
);

test('a chat message without a text is left out', () =>
  expect(readLine({ name: '甲', userId: 7, message: { text: '你好' } })).toBeUndefined());

test('a count that is no number is left out', () => {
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

test('a gift without a number is one gift', () => {
  const content = '{"User":{"id":"7"},"giftObj":{"name":"玫瑰"}}';
  expect(readGift(content)).toMatchObject({ userId: 7, giftName: '玫瑰', giftNum: 1 });
});

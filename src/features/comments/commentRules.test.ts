import type { CommentRecord } from '#/net/contract/comments';
import { timeFromNow, withLike } from './commentRules';

const NOW = 1_800_000_000;
const DAY = 86400;

test.each([
  [9, '剛剛'],
  [10, '10 秒前'],
  [90, '1 分鐘前'],
  [DAY - 1, '23 小時前'],
  [7 * DAY, '1 周前'],
  [30 * DAY, '4 周前'],
  [31 * DAY, '1 個月前'],
  [800 * DAY, '2 年前'],
  [-5, '片刻後'],
  [-180, '3 分鐘後'],
])('%i seconds ago reads %s', (age, text) => {
  expect(timeFromNow(NOW - age, NOW)).toBe(text);
});

test('a like counts once, and the count never falls below 0', () => {
  const liked = withLike({ LightStatus: 1 } as CommentRecord, true);
  expect(withLike(liked, true)).toEqual({ LightStatus: 2, LightCount: 1 });
  expect(withLike({ ...liked, LightCount: 0 }, false)).toEqual({ LightStatus: 1, LightCount: 0 });
});

import { relativeTime } from './relativeTime';

const MINUTE = 60;
const DAY = 24 * 60 * MINUTE;

test.each([
  [9, '剛剛'],
  [45, '45 秒前'],
  [59 * MINUTE + 59, '59 分鐘前'],
  [2 * 60 * MINUTE, '2 小時前'],
  [8 * DAY, '1 周前'],
  [31 * DAY, '1 個月前'],
  [400 * DAY, '1 年前'],
  [-5, '片刻後'],
  [-3 * MINUTE, '3 分鐘後'],
])('%i seconds ago is %s', (age, text) => {
  expect(relativeTime(-age * 1000, 0)).toBe(text);
});

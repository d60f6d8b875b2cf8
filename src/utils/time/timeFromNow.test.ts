import { DAY } from './time';
import { timeFromNow } from './timeFromNow';

const NOW = 1_800_000_000;
jest.useFakeTimers({ now: NOW * 1000 });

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
  [NaN, ''],
])('%i seconds ago reads %s', (age, text) => {
  expect(timeFromNow(NOW - age)).toBe(text);
});

import { dealTime4, formatChatTime } from './dates';
import { calcExpireTime, dealTime, diffTimeHelper, formatDuration, formatSeconds, formatTime, readTime } from './time';

const HOUR = 3600;
const DAY = 24 * HOUR;

// The fake current time: a Monday at noon.
const now = new Date(2026, 2, 9, 12, 0, 0);
const seconds = now.getTime() / 1000;

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

test.each([
  [-60, '剛剛'],
  [HOUR / 2, '剛剛'],
  [HOUR / 2 + 1, '30分鐘前'],
  [HOUR, '30分鐘前'],
  [HOUR + 1, '1小時前'],
  [1.5 * HOUR, '2小時前'],
  [DAY, '24小時前'],
  [DAY + 1, '1天前'],
  [365 * DAY, '365天前'],
  [365 * DAY + 1, '1年前'],
  [2 * 365 * DAY, '2年前'],
  [NaN, ''],
])('a time %i seconds ago reads %s', (age, text) => {
  expect(dealTime(seconds - age)).toBe(text);
});

test('a record tells its time in seconds, in milliseconds or in words', () => {
  const local = new Date(2026, 2, 9, 8, 5).getTime();
  const numbers = [local, local / 1000, `${local / 1000}`];
  const words = ['2026-03-09 08:05:00', '2026/3/9 8:05', '2026-03-09T08:05:00.000'];
  expect(new Set([...numbers, ...words].map(readTime))).toEqual(new Set([local]));
  expect(readTime('2026-03-09')).toBe(new Date(2026, 2, 9).getTime());
  expect(readTime('2026-03-09T08:05:00+08:00')).toBe(Date.UTC(2026, 2, 9, 0, 5));
  const unset = [undefined, '', 0, '0', 'soon', '0001-01-01T00:00:00Z', '0001-01-01 00:00:00'];
  expect(new Set(unset.map(readTime))).toEqual(new Set([NaN]));
});

test('durations as clock texts', () => {
  expect(['', 59, '3600', 3725.9].map(formatSeconds)).toEqual(['00:00', '00:59', '01:00:00', '01:02:05']);
  expect([0, 3725, NaN].map(formatTime)).toEqual(['00:00', '62:05', '00:00']);
  expect([0, 65, 36000].map(formatDuration)).toEqual(['00:00:00', '00:01:05', '10:00:00']);
  expect(dealTime4(new Date(2026, 2, 9, 9, 5).getTime() / 1000)).toBe('0905');
});

test('a chat message is timed by its distance', () => {
  const at = (day: number, hour: number, minute = 0) => formatChatTime(new Date(2026, 2, day, hour, minute).getTime());
  expect(formatChatTime(now.getTime() - 59_000)).toBe('剛剛');
  expect(at(9, 11, 30)).toBe('30分钟前');
  expect(at(9, 9)).toMatch(/^0?9:00/);
  expect(at(8, 23)).toMatch(/^昨天 /);
  expect(at(7, 15)).toMatch(/7/);
  expect(at(7, 15)).not.toMatch(/星期|2026/);
  jest.setSystemTime(new Date(2026, 2, 13, 12));
  expect(at(9, 11)).toMatch(/^星期一 /);
  expect(formatChatTime(new Date(2025, 2, 9).getTime())).toMatch(/2025/);
});

test.each([
  [0, '已過期'],
  [HOUR, '0天后过期'],
  [365 * DAY, '365天后过期'],
  [366 * DAY, '1年1天后过期'],
])('a share with %i seconds left reads %s', (left, text) => {
  expect(calcExpireTime(seconds + left)).toBe(text);
});

test('a countdown falls into two-digit parts', () => {
  expect(diffTimeHelper((DAY + HOUR + 60 + 1) * 1000)).toEqual({ days: '01', hours: '01', mins: '01', secs: '01' });
  expect(diffTimeHelper(-5000)).toEqual({ days: '00', hours: '00', mins: '00', secs: '00' });
  expect(diffTimeHelper(120 * DAY * 1000).days).toBe('120');
});

import { CountdownUtil, type TimeLeft } from './countdown';

const start = Date.parse('2026-01-05T08:00:00.400Z');

beforeEach(() => jest.useFakeTimers({ now: start }));
afterEach(() => jest.useRealTimers());

test('splits the time left into whole units', () => {
  const left = (milliseconds: number) => CountdownUtil.getDateData(start + milliseconds);
  const dayHourMinuteSecond = (86_400 + 3600 + 60 + 1) * 1000;
  expect(left(dayHourMinuteSecond)).toEqual({ years: 0, days: 1, hours: 1, min: 1, sec: 1, millisec: 0 });
  expect(left(400 * 86_400_000)).toMatchObject({ years: 1, days: 34, hours: 18 });
  expect(left(-300)).toMatchObject({ sec: 0 });
  expect(left(-1000)).toBe(0);
});

test('countdowns run side by side, each to its own end', () => {
  const seen: Record<string, (number | undefined)[]> = { short: [], long: [] };
  const record = (name: string) => (left: TimeLeft | 0) => seen[name]?.push(left ? left.sec : undefined);
  CountdownUtil.settimer(start + 2000, record('short'));
  CountdownUtil.settimer(start + 4000, record('long'));
  jest.advanceTimersByTime(999);
  expect(seen).toEqual({ short: [], long: [] });
  jest.advanceTimersByTime(10_000);
  expect(seen).toEqual({ short: [1, 0, undefined], long: [3, 2, 1, 0, undefined] });
});

test('stops the countdown started last, and only that one', () => {
  const [first, last] = [jest.fn(), jest.fn()];
  CountdownUtil.settimer(start + 4000, first);
  CountdownUtil.settimer(start + 4000, last);
  CountdownUtil.stop();
  jest.advanceTimersByTime(2000);
  expect([first.mock.calls.length, last.mock.calls.length]).toEqual([2, 0]);
});

import { CountdownUtil } from './countdown';

const start = Date.parse('2026-01-05T08:00:00.400Z');

test('countdowns run side by side, each to its own end, even when the app was away for that', () => {
  jest.useFakeTimers({ now: start });
  const short = jest.fn();
  const long = jest.fn();
  const told = () => [short, long].map(({ mock }) => mock.calls.flat());
  CountdownUtil.settimer(start + 2000, short);
  CountdownUtil.settimer(start + 9000, long);
  // The ticks come a little late.
  jest.setSystemTime(start + 5);
  jest.advanceTimersByTime(999);
  expect(told()).toEqual([[], []]);
  jest.advanceTimersByTime(2500);
  expect(told()).toEqual([
    [1, 0],
    [8, 7, 6],
  ]);
  // In the background the clock goes on without the timers.
  jest.setSystemTime(start + 60_000);
  jest.advanceTimersByTime(5000);
  expect(told()).toEqual([
    [1, 0],
    [8, 7, 6, 0],
  ]);
});

import { doubleOrOnceClick } from './taps';

test('two quick taps are one double tap, a lone one waits for its partner', () => {
  jest.useFakeTimers();
  const calls: string[] = [];
  const tap = doubleOrOnceClick(
    300,
    ([x]: number[]) => calls.push(`double ${x}`),
    ([x]) => calls.push(`single ${x}`),
  );
  tap(1);
  jest.advanceTimersByTime(200);
  tap(2);
  jest.advanceTimersByTime(300);
  tap(3);
  jest.advanceTimersByTime(299);
  expect(calls).toEqual(['double 2']);
  jest.advanceTimersByTime(1);
  expect(calls).toEqual(['double 2', 'single 3']);
  jest.useRealTimers();
});

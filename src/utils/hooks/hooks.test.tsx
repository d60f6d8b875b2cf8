import { act } from 'react';
import type { NativeScrollEvent } from 'react-native';
import { useDebounce, useInfiniteScroll, useInterval } from './hooks';
import { runHook } from './runHook.testing';

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('a value is held back until it stops changing', () => {
  const { last, update } = runHook((value) => useDebounce(value, 300), 'a' as string);
  for (const value of ['b', 'c', 'd']) {
    update(value);
    pass(100);
  }
  expect(last()).toBe('a');
  pass(200);
  expect(last()).toBe('d');
});

test('near the end more is loaded, each time the user scrolls further down', async () => {
  const load = jest.fn(async () => {});
  const { last } = runHook(() => useInfiniteScroll(load), undefined);
  const loads: number[] = [];
  for (const y of [899, 910, 905, 950]) {
    const nativeEvent = {
      contentOffset: { x: 0, y },
      layoutMeasurement: { width: 390, height: 800 },
      contentSize: { width: 390, height: 2000 },
    } as NativeScrollEvent;
    // Scrolls twice, the second time while the first load is still pending.
    await act(() => Promise.all([last()[0]({ nativeEvent }), last()[0]({ nativeEvent })]));
    loads.push(load.mock.calls.length);
  }
  expect(loads).toEqual([0, 1, 1, 2]);
});

test('an interval keeps its period through redraws, calls the newest callback, and can be held or begun anew', () => {
  const ticks: string[] = [];
  const { update } = runHook(
    ([word, delay, extra]: [string, number | null, number?]) => useInterval(() => ticks.push(word), delay, extra),
    ['old', 1000],
  );
  pass(600);
  update(['new', 1000]);
  pass(400);
  update(['restarted', 1000, 1]);
  pass(999);
  update(['held', null, 1]);
  pass(5000);
  expect(ticks).toEqual(['new']);
});

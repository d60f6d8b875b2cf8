import { act } from 'react';
import { useDebounce, useInterval } from './hooks';
import { runHook } from './runHook.testing';

beforeAll(() => {
  jest.useFakeTimers();
});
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

test('an interval keeps its period through redraws, calls the newest callback, and can be held or begun anew', () => {
  const ticks: string[] = [];
  const { update } = runHook(
    ([word, delay, extra]: [string, number | null, number?]) => useInterval(() => ticks.push(word), delay, extra),
    ['old', 1000],
  );
  pass(600);
  update(['new', 1000]);
  pass(1000);
  update(['restarted', 1000, 1]);
  pass(999);
  update(['held', null, 1]);
  pass(5000);
  expect(ticks).toEqual(['new']);
});

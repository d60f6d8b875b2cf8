import { act } from 'react';
import { runHook } from '#/utils/hooks/runHook.testing';
import { usePosition } from './usePosition';

const KEYS = ['a', 'b', 'c'];

test('the page in front stays there when pages come or go before it, and no step leads past an end', () => {
  const { last, update } = runHook((keys) => usePosition(keys), KEYS);
  act(() => last().goTo(2));
  act(() => last().goTo(3));
  expect(last().index).toBe(2);
  update(['x', 'a', 'b', 'c']);
  expect(last().index).toBe(3);
  update(['c', 'd']);
  expect(last().index).toBe(0);
});

test('a start past the end opens the last page', () => {
  expect(runHook((keys) => usePosition(keys, 9), ['a', 'b']).last().index).toBe(1);
});

test.each([
  ['a login, which empties the list for a moment, keeps the page in front', [], 2],
  ['a refresh starts again', KEYS, 0],
])('%s', (_, meanwhile, index) => {
  const { last, update } = runHook(
    ([keys, isLoading]: [string[], boolean]) => usePosition(keys, 0, isLoading),
    [KEYS, false],
  );
  act(() => last().goTo(2));
  update([meanwhile, true]);
  update([KEYS, false]);
  expect(last().index).toBe(index);
});

import { act } from 'react';
import { createRoot } from 'test-renderer';
import { BHVStat } from './behaviour';
import { Browsing } from './Browsing';

const mockApp = { state: 'active', listener: (_state: string) => {} };
jest.mock('#/platform/lifecycle/appState', () => ({
  getAppState: () => mockApp.state,
  onAppState(listener: (state: string) => void) {
    mockApp.listener = listener;
    return () => {};
  },
}));
jest.mock('./behaviour', () => ({ BHVStat: jest.fn(), getBrowseDuration: () => 30 }));

const { calls } = jest.mocked(BHVStat).mock;
const answer = (score: number) => calls.at(-1)![3]!(score);

function turn(state: string) {
  mockApp.state = state;
  mockApp.listener(state);
}

function reportsAfter(seconds: number) {
  jest.advanceTimersByTime(seconds * 1000);
  return calls.length;
}

test('only time in the foreground counts, for as long as reports earn points', () => {
  jest.useFakeTimers();
  const root = createRoot();
  act(() => root.render(<Browsing ID={7} ItemType="news" />));
  expect(reportsAfter(10)).toBe(0);
  // A repeated event starts no second countdown.
  turn('active');
  turn('inactive');
  turn('background');
  expect(reportsAfter(300)).toBe(0);
  turn('active');
  expect([reportsAfter(19), reportsAfter(1)]).toEqual([0, 1]);

  // The next period begins with the answer, even if the app returns to the foreground earlier.
  turn('active');
  answer(1);
  expect([reportsAfter(29), reportsAfter(1)]).toEqual([1, 2]);

  // Without points, the next report is sent when the app returns to the foreground.
  answer(0);
  expect(reportsAfter(300)).toBe(2);
  turn('background');
  turn('active');
  expect(reportsAfter(1)).toBe(3);

  act(() => root.unmount());
  answer(1);
  expect(reportsAfter(300)).toBe(3);
});

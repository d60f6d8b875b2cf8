import { followTask } from '#/features/tasks';
import { computingPower, getAnnularRatio, pointsText } from './figures';
import { noteFollowTask, progressOf } from './progress';

jest.mock('#/store/store', () => ({ store: { getState: () => ({ omuReducer: {} }) } }));

test.each([
  [() => pointsText(123456), '1.23千'],
  [() => pointsText(5000000), '5萬'],
  [() => pointsText(99), '0.99'],
  [() => pointsText(0), '0'],
  [() => getAnnularRatio(1e8, 0), 0.5],
  [() => getAnnularRatio(1e10, 1e10), 100],
  [() => getAnnularRatio('1e8' as unknown as number, '1e8' as unknown as number), 1],
  [() => computingPower(1500), '15算力'],
  [() => computingPower(1234), '12.34算力'],
  [() => computingPower('1500'), '0算力'],
  [() => computingPower(NaN), '0算力'],
])('%s is %p', (call, expected) => expect(call()).toBe(expected));

test('a task without counters is open and has to be done once', () => {
  expect(progressOf('BecomeBee', { BecomeBee: 2, BecomeBeeTotal: 3 })).toEqual({ done: 2, total: 3 });
  expect(progressOf('BecomeBee', undefined)).toEqual({ done: 0, total: 1 });
});

test('follows count towards their task until it is completed, also if its counters are missing', () => {
  noteFollowTask({ Attention: 2, AttentionTotal: 2 });
  expect(followTask).toEqual({ dailyFollow2Users: 2, isTaskFollow2Users: true });
  noteFollowTask(undefined);
  expect(followTask).toEqual({ dailyFollow2Users: 0, isTaskFollow2Users: false });
});

import dayjs from 'dayjs';
import { calSeckillStatus, dayOfSlot, shownIndex } from './slots';

const NOW = dayjs('2025-01-01 00:10');

test.each([
  ['2024-12-31 23:59:00', 3, 'past', 'past'],
  ['2025-01-01 00:00:00', 2, 'today', 'selling'],
  ['2025-01-01 23:59:00', 3, 'today', 'upcoming'],
  ['2025-01-01 10:00:00', 4, 'today', undefined],
  ['2025-01-02 00:00:00', 1, 'future', 'started'],
])('a slot at %s of type %i', (startAt, openType, day, status) => {
  expect([dayOfSlot(startAt, NOW), calSeckillStatus({ startAt, openType }, NOW)]).toEqual([day, status]);
});

test.each([
  [[0, 1, 1], undefined, 1],
  [[0, 1, 0], 0, 0],
  [[0, 1], 2, 1],
  [[0, 0], undefined, -1],
])('of slots marked %j with %s chosen, %i shows', (marks, chosen, index) => {
  expect(
    shownIndex(
      marks.map((autoShow) => ({ autoShow })),
      chosen,
    ),
  ).toBe(index);
});

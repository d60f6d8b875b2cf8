import dayjs from 'dayjs';
import { calSeckillStatus, dayOfSlot, shownSlot } from './slots';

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

test('the default slot shows until another is chosen, whose start time stays chosen after a reload', () => {
  const load = () => [
    { startAt: '10:00', autoShow: 0 },
    { startAt: '12:00', autoShow: 1 },
    { startAt: '12:00', autoShow: 0 },
  ];
  const slots = load();
  expect(shownSlot(slots)).toBe(slots[1]);
  expect(shownSlot(slots, slots[2])).toBe(slots[2]);
  const reloaded = load();
  expect(shownSlot(reloaded, slots[0])).toBe(reloaded[0]);
  const withoutChosen = reloaded.slice(1);
  expect(shownSlot(withoutChosen, slots[0])).toBe(reloaded[1]);
});

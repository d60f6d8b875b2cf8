import dayjs from 'dayjs';
import type { ActivitySlot } from '#/net/contract/mall';
import { formatDate } from '#/utils/time/dates';
import { readTime } from '#/utils/time/time';

export type SlotDay = 'past' | 'today' | 'future';

export function dayOfSlot(startAt: string, now = dayjs()): SlotDay {
  const start = readTime(startAt);
  if (now.isAfter(start, 'day')) return 'past';
  return now.isBefore(start, 'day') ? 'future' : 'today';
}

export type SeckillStatus = 'past' | 'started' | 'selling' | 'upcoming';

const OPEN_TYPES: Partial<Record<number, SeckillStatus>> = { 1: 'started', 2: 'selling', 3: 'upcoming' };

export const calSeckillStatus = ({ startAt, openType }: Pick<ActivitySlot, 'startAt' | 'openType'>, now = dayjs()) =>
  dayOfSlot(startAt, now) === 'past' ? 'past' : OPEN_TYPES[openType];

export const startTime = (startAt: string) => formatDate(startAt, 'HH:mm');

/** The index of the selected time slot, or else of the service's default one; -1 if there is neither. */
export const shownIndex = (slots: readonly Pick<ActivitySlot, 'autoShow'>[], chosen = -1) =>
  slots[chosen] ? chosen : slots.findIndex(({ autoShow }) => autoShow === 1);

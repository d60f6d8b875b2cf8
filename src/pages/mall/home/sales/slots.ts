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

/** A flash sale's status. Sales of earlier days are past, whatever `openType` the service sends. */
export const calSeckillStatus = ({ startAt, openType }: Pick<ActivitySlot, 'startAt' | 'openType'>, now = dayjs()) =>
  dayOfSlot(startAt, now) === 'past' ? 'past' : OPEN_TYPES[openType];

export const startTime = (startAt: string) => formatDate(startAt, 'HH:mm');

/** Returns the chosen slot, or the one with its start time after a reload, or else the service's default slot. */
export function shownSlot<Slot extends Pick<ActivitySlot, 'autoShow' | 'startAt'>>(
  slots: readonly Slot[],
  chosen?: Slot,
) {
  // Several slots may have the same start time.
  if (chosen && slots.includes(chosen)) return chosen;
  const successor = chosen && slots.find(({ startAt }) => startAt === chosen.startAt);
  return successor ?? slots.find(({ autoShow }) => autoShow === 1);
}

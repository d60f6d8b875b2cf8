import type { PinSlot } from '#/net/contract/liveRooms';

const MAX_PINS = 2;

const slotOf = (sitemId: number | undefined): PinSlot => (sitemId ? { sitemId, cancel: 0 } : { cancel: 1 });

/** The pins after a press on a product, which pins or unpins it. A third one replaces the oldest. */
export function pinsAfterPress(pinnedIds: number[], id: number) {
  const [current, next] = pinnedIds.includes(id)
    ? pinnedIds.filter((pinned) => pinned !== id)
    : [...pinnedIds, id].slice(-MAX_PINS);
  return { current: slotOf(current), next: slotOf(next) };
}

import { useState } from 'react';
import type { ActivitySlot } from '#/net/contract/mall';
import { shownIndex } from './slots';

/** The slot that a section shows. It stays in its place when the slots are loaded anew. */
export function useSlots<Slot extends ActivitySlot>(slots: Slot[]) {
  const [chosen, choose] = useState(() => shownIndex(slots));
  const index = shownIndex(slots, chosen);
  return { index, slot: slots[index], choose };
}

import { useState } from 'react';
import type { ActivitySlot } from '#/net/contract/mall';
import { shownIndex } from './slots';

/** The selected time slot of a sale. Reloading the slots keeps the selection. */
export function useSlots<Slot extends ActivitySlot>(slots: Slot[]) {
  const [chosen, choose] = useState(() => shownIndex(slots));
  const index = shownIndex(slots, chosen);
  return { index, slot: slots[index], choose };
}

import { useEffect } from 'react';
import type { ItemBehavior } from '#/net/contract/tasks';
import { getAppState, onAppState } from '#/platform/lifecycle/appState';
import { BHVStat, getBrowseDuration } from './behaviour';

interface BrowsingProps {
  ID: ItemBehavior['ItemID'];
  ItemType: ItemBehavior['ItemType'];
}

/** Reports each period for which an item has been viewed in the foreground. Returns the function that ends this. */
function reportBrowsing({ ID, ItemType }: BrowsingProps) {
  const period = getBrowseDuration(ItemType) * 1000;
  let left = period;
  let running: { timer: ReturnType<typeof setTimeout>; since: number } | undefined;
  let isReporting = false;
  let isOver = false;

  function run() {
    if (running || isReporting || isOver || getAppState() !== 'active') return;
    running = { timer: setTimeout(report, left), since: Date.now() };
  }

  function hold() {
    if (!running) return;
    clearTimeout(running.timer);
    left = Math.max(0, Math.floor((left - (Date.now() - running.since)) / 1000) * 1000);
    running = undefined;
  }

  function report() {
    hold();
    isReporting = true;
    // After a report that earned no points, the next one is sent only when the app returns to the foreground.
    const finish = (score: number) => {
      isReporting = false;
      if (score <= 0) return;
      left = period;
      run();
    };
    BHVStat(ID, 'browsing', ItemType, finish, () => finish(0));
  }

  run();
  const stopListening = onAppState((state) => (state === 'active' ? run() : hold()));
  return () => {
    isOver = true;
    hold();
    stopListening();
  };
}

/** Reports how long the user views an item, for as long as that earns points. Renders nothing. */
export function Browsing({ ID, ItemType }: BrowsingProps) {
  useEffect(() => reportBrowsing({ ID, ItemType }), [ID, ItemType]);
  return null;
}

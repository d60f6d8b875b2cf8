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
  const period = getBrowseDuration(ItemType);
  let secondsLeft = period;
  let countdown: { timer: ReturnType<typeof setTimeout>; since: number } | undefined;
  let isReporting = false;
  let isOver = false;

  function resume() {
    if (countdown || isReporting || isOver || getAppState() !== 'active') return;
    countdown = { timer: setTimeout(report, secondsLeft * 1000), since: Date.now() };
  }

  function pause() {
    if (!countdown) return;
    clearTimeout(countdown.timer);
    secondsLeft = Math.max(0, Math.floor(secondsLeft - (Date.now() - countdown.since) / 1000));
    countdown = undefined;
  }

  function report() {
    pause();
    isReporting = true;
    // After a report that earned no points, the next one is sent only when the app returns to the foreground.
    const finish = (score: number) => {
      isReporting = false;
      if (score <= 0) return;
      secondsLeft = period;
      resume();
    };
    BHVStat(ID, 'browsing', ItemType, finish, () => finish(0));
  }

  resume();
  const stopListening = onAppState((state) => (state === 'active' ? resume() : pause()));
  return () => {
    isOver = true;
    pause();
    stopListening();
  };
}

/** Reports how long the user views an item, for as long as that earns points. Renders nothing. */
export function Browsing({ ID, ItemType }: BrowsingProps) {
  useEffect(() => reportBrowsing({ ID, ItemType }), [ID, ItemType]);
  return null;
}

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
  let state: 'paused' | 'counting' | 'reporting' | 'over' = 'paused';
  let secondsLeft = period;
  let countedSince = 0;
  let timer: ReturnType<typeof setTimeout>;

  function resume() {
    if (state !== 'paused' || getAppState() !== 'active') return;
    state = 'counting';
    countedSince = Date.now();
    timer = setTimeout(report, secondsLeft * 1000);
  }

  function pause() {
    if (state !== 'counting') return;
    state = 'paused';
    clearTimeout(timer);
    secondsLeft = Math.max(0, Math.floor(secondsLeft - (Date.now() - countedSince) / 1000));
  }

  function report() {
    state = 'reporting';
    const finish = (score: number) => {
      if (state === 'over') return;
      state = 'paused';
      // Without points, the next report is sent as soon as the app returns to the foreground, and not before.
      secondsLeft = score > 0 ? period : 0;
      if (score > 0) resume();
    };
    BHVStat(ID, 'browsing', ItemType, finish, () => finish(0));
  }

  resume();
  const stopListening = onAppState((appState) => (appState === 'active' ? resume() : pause()));
  return () => {
    clearTimeout(timer);
    state = 'over';
    stopListening();
  };
}

/** Reports how long the user views an item, for as long as that earns points. Renders nothing. */
export function Browsing({ ID, ItemType }: BrowsingProps) {
  useEffect(() => reportBrowsing({ ID, ItemType }), [ID, ItemType]);
  return null;
}

import { ignoreError } from '../ignoreError';

let isWanted = false;
let lock = Promise.resolve<WakeLockSentinel | undefined>(undefined);

async function replace(held: WakeLockSentinel | undefined) {
  await held?.release();
  return isWanted && document.visibilityState === 'visible' ? navigator.wakeLock?.request('screen') : undefined;
}

/** One change at a time: every request gives a lock of its own, and a forgotten one keeps the display on for good. */
async function apply() {
  lock = lock.then(replace).catch(ignoreError);
  await lock;
}

// The browser drops the lock of a hidden page.
document.addEventListener('visibilitychange', apply);

export const keepScreenOn = {
  setKeepScreenOn(isOn: boolean) {
    isWanted = isOn;
    return apply();
  },
};

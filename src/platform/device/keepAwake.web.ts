import { ignoreError } from '../ignoreError';

let isWanted = false;
let lock = Promise.resolve<WakeLockSentinel | undefined>(undefined);

async function replace(held: WakeLockSentinel | undefined) {
  await held?.release();
  return isWanted && document.visibilityState === 'visible' ? navigator.wakeLock?.request('screen') : undefined;
}

/** Changes run one after the other: each request returns a lock of its own, and a lost one would never be released. */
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

import { reportError } from '../reportError';

let isWanted = false;
let lock = Promise.resolve<WakeLockSentinel | undefined>(undefined);

async function replace(held: WakeLockSentinel | undefined) {
  await held?.release();
  return isWanted && document.visibilityState === 'visible' ? navigator.wakeLock?.request('screen') : undefined;
}

/** Requests run one after another: each returns a wake lock of its own, and a lost one could never be released. */
async function apply() {
  lock = lock.then(replace).catch(reportError);
  await lock;
}

// Browsers release the wake lock when the page is hidden, so it is requested again.
document.addEventListener('visibilitychange', apply);

export const keepScreenOn = {
  setKeepScreenOn(isOn: boolean) {
    isWanted = isOn;
    return apply();
  },
};

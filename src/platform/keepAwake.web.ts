let isWanted = false;
let lock: WakeLockSentinel | undefined;

async function apply() {
  if (isWanted && document.visibilityState === 'visible') {
    lock = await navigator.wakeLock?.request('screen').catch(() => undefined);
  } else {
    await lock?.release();
  }
}

// The browser drops the lock of a hidden page.
document.addEventListener('visibilitychange', apply);

export const keepScreenOn = {
  setKeepScreenOn(isOn: boolean) {
    isWanted = isOn;
    return apply();
  },
};

import { useEffect, useEffectEvent } from 'react';
import { useNetworkType } from '#/platform/connections/network';
import { useAppState } from '#/platform/lifecycle/appState';
import { reportError } from '#/platform/reportError';
import { quietly } from '#/utils/notices';

/** Pauses between retries in ms; each is twice as long as the one before, up to the longest. */
const FIRST_PAUSE = 15_000;
const LONGEST_PAUSE = 240_000;

/** While the app is active and online, loads missing data again and again, without showing errors. */
export function useAskAgain(isMissing: boolean, load: () => Promise<unknown>) {
  const isActive = useAppState() === 'active';
  const networkType = useNetworkType();
  const mayAsk = isMissing && isActive && networkType !== 'unknown' && networkType !== 'none';
  const ask = useEffectEvent(() => quietly(load).catch(reportError));

  useEffect(() => {
    if (!mayAsk) return;
    let timer: ReturnType<typeof setTimeout>;
    let isOver = false;
    function askAfter(pause: number) {
      timer = setTimeout(async () => {
        await ask();
        if (!isOver) askAfter(Math.min(2 * pause, LONGEST_PAUSE));
      }, pause);
    }
    askAfter(FIRST_PAUSE);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [mayAsk]);
}

import { useEffect, useEffectEvent, useRef } from 'react';
import { useNetworkType } from '#/platform/connections/network';

/** Draws nothing, and tells when a phone that was offline is connected again. */
export function Reconnection({ onConnected }: { onConnected: () => void }) {
  const networkType = useNetworkType();
  const wasOffline = useRef(false);
  const report = useEffectEvent(() => onConnected());
  useEffect(() => {
    if (networkType === 'none') wasOffline.current = true;
    else if (wasOffline.current) report();
  }, [networkType]);
  return null;
}

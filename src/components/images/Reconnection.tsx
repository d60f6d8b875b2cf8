import { useEffect, useEffectEvent, useRef } from 'react';
import { useNetworkType } from '#/platform/connections/network';

/** Calls `onConnected` when a device that was offline is connected again; renders nothing. */
export function Reconnection({ onConnected }: { onConnected: () => void }) {
  const networkType = useNetworkType();
  const wasOffline = useRef(false);
  const report = useEffectEvent(onConnected);
  useEffect(() => {
    if (networkType === 'none') wasOffline.current = true;
    else if (wasOffline.current) report();
  }, [networkType]);
  return null;
}

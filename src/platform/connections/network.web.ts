import { useSyncExternalStore } from 'react';
import type { NetworkType } from './network';

interface Connection extends EventTarget {
  type?: NetworkType;
}

const connection = (navigator as { connection?: Connection }).connection;

function getNetworkType(): NetworkType {
  // Browsers always know whether they are online; tests remove this property for the time before the first report.
  if (navigator.onLine === undefined) return 'unknown';
  if (!navigator.onLine) return 'none';
  const type = connection?.type;
  // Browsers that hide the type count as Wi-Fi, since "unknown" would hold back requests for ever.
  return !type || type === 'unknown' ? 'wifi' : type;
}

function subscribe(onChange: () => void) {
  window.addEventListener('online', onChange);
  window.addEventListener('offline', onChange);
  connection?.addEventListener('change', onChange);
  return () => {
    window.removeEventListener('online', onChange);
    window.removeEventListener('offline', onChange);
    connection?.removeEventListener('change', onChange);
  };
}

export const useNetworkType = () => useSyncExternalStore(subscribe, getNetworkType);

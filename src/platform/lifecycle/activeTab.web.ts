import { useEffect, useState } from 'react';

/** Milliseconds for which a tab stays active after the user has left it, to store what they have picked there. */
const HANDOVER = 4000;

/** Browsers offer locks only to pages with https. On others, all tabs are active. */
const HAS_LOCKS = 'locks' in navigator;

/** Whether this tab processes the queues that all tabs share: the one used last, and for `HANDOVER` the one before. */
export function useIsActiveTab() {
  const [isActive, setActive] = useState(!HAS_LOCKS);
  useEffect(() => {
    if (!HAS_LOCKS) return;
    const closing = new AbortController();
    const closed = new Promise((resolve) => closing.signal.addEventListener('abort', resolve));
    let isRequested = false;
    let handover: ReturnType<typeof setTimeout>;
    function activate() {
      if (isRequested) return;
      isRequested = true;
      clearTimeout(handover);
      // Another browser tab may have changed the queues, which are read again when a tab turns from inactive to active.
      setActive(false);
      // Held until `closed`, or until another tab steals the lock, which rejects the request.
      const hold = () => {
        setActive(true);
        return closed;
      };
      navigator.locks.request('active tab', { steal: true }, hold).catch(() => {
        isRequested = false;
        handover = setTimeout(() => setActive(false), HANDOVER);
      });
    }
    activate();
    window.addEventListener('focus', activate, { signal: closing.signal });
    window.addEventListener('pointerdown', activate, { capture: true, signal: closing.signal });
    return () => closing.abort();
  }, []);
  return isActive;
}

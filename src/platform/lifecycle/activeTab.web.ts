import { useEffect, useState } from 'react';

/** Milliseconds for which a tab stays active after the user has left it, to store what they have picked there. */
const HANDOVER = 4000;

/** Whether this browser tab was used last. All tabs share the stored queues, and only the active one processes them. */
export function useIsActiveTab() {
  // Browsers offer locks only to pages with https.
  const hasLocks = 'locks' in navigator;
  const [isActive, setActive] = useState(!hasLocks);
  useEffect(() => {
    if (!hasLocks) return undefined;
    const closing = new AbortController();
    const closed = new Promise((resolve) => closing.signal.addEventListener('abort', resolve));
    let isHeld = false;
    let handover: ReturnType<typeof setTimeout>;
    function activate() {
      if (isHeld) return;
      isHeld = true;
      clearTimeout(handover);
      // Another browser tab may have changed the queues, which are read again when a tab turns from inactive to active.
      setActive(false);
      const hold = () => {
        setActive(true);
        return closed;
      };
      navigator.locks.request('active tab', { steal: true }, hold).catch(() => {
        isHeld = false;
        handover = setTimeout(() => setActive(false), HANDOVER);
      });
    }
    activate();
    window.addEventListener('focus', activate, { signal: closing.signal });
    window.addEventListener('pointerdown', activate, { capture: true, signal: closing.signal });
    return () => closing.abort();
  }, [hasLocks]);
  return isActive;
}

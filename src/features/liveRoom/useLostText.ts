import { useEffect, useRef, useState } from 'react';
import { Toast } from '#/components';

/** Milliseconds within which a room should have confirmed a chat message. */
const PATIENCE = 10_000;

/**
 * Tells the user when a room does not confirm a chat message. The chat's field then begins with that message, the
 * `lostText`, unless it has arrived late.
 */
export function useLostText() {
  const [lostText, setLostText] = useState('');
  /** By text, since a message that comes back from the room has no other mark. */
  const timers = useRef(new Map<string, ReturnType<typeof setTimeout>>());
  useEffect(() => {
    const { current } = timers;
    return () => current.forEach((timer) => clearTimeout(timer));
  }, []);

  function markConfirmed(text: string) {
    clearTimeout(timers.current.get(text));
    setLostText((lost) => (lost === text ? '' : lost));
  }

  function awaitConfirmation(text: string) {
    clearTimeout(timers.current.get(text));
    const timer = setTimeout(() => {
      Toast.showWarn('消息可能未發出，請重試');
      setLostText(text);
    }, PATIENCE);
    timers.current.set(text, timer);
  }

  return { lostText, setLostText, awaitConfirmation, markConfirmed };
}

import { useEffect, useEffectEvent } from 'react';
import { onEvent } from '#/platform/lifecycle/events';

/** Hears whenever an order of the mall may have changed, on whichever screen. */
export function useOrderChanges(onChange: () => void) {
  const hear = useEffectEvent(onChange);
  useEffect(() => onEvent('ORDERS_CHANGED', () => hear()), []);
}

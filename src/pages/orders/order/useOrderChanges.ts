import { useEffect, useEffectEvent } from 'react';
import { onEvent } from '#/utils/appEvents';

/** Calls back when an order may have changed, on any screen. */
export function useOrderChanges(onChange: () => void) {
  const hear = useEffectEvent(onChange);
  useEffect(() => onEvent('ORDERS_CHANGED', () => hear()), []);
}

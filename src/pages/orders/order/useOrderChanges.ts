import { useEffect, useEffectEvent } from 'react';
import { onEvent } from '#/utils/appEvents';

/** Calls `onChange` when any screen may have changed an order. */
export function useOrderChanges(onChange: () => void) {
  const hear = useEffectEvent(onChange);
  useEffect(() => onEvent('ORDERS_CHANGED', () => hear()), []);
}

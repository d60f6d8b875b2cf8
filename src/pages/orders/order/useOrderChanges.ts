import { useEffect, useEffectEvent } from 'react';
import { type AppEvents, onEvent } from '#/utils/appEvents';

/** Calls `onChange` when any screen may have changed an order. */
export function useOrderChanges(onChange: (change: AppEvents['ORDERS_CHANGED']) => void) {
  const hear = useEffectEvent(onChange);
  useEffect(() => onEvent('ORDERS_CHANGED', (change) => hear(change)), []);
}

import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { type BackKeyListener, onBackKey } from '#/platform/device/backKey';

/** Hears Android's back key while the screen is in front. */
export function useBackKey(listener: BackKeyListener) {
  const isFocused = useIsFocused();
  const press = useEffectEvent(listener);
  useEffect(() => (isFocused ? onBackKey(() => press()) : undefined), [isFocused]);
}

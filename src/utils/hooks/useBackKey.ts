import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { type BackKeyListener, onBackKey } from '#/platform/device/backKey';

/** Hears Android's back key while the screen is in front. */
export function useBackKey(listener: BackKeyListener) {
  const isFocused = useIsFocused();
  const press = useEffectEvent(() => isFocused && listener());
  // It stays in its turn: a dialog that has opened since is asked first, also when the screen comes back with it.
  useEffect(() => onBackKey(() => press()), []);
}

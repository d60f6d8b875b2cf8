import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { type BackKeyListener, onBackKey } from '#/platform/device/backKey';

/** Handles Android's back key while the screen has focus. */
export function useBackKey(listener: BackKeyListener) {
  const isFocused = useIsFocused();
  const press = useEffectEvent(() => isFocused && listener());
  // Registered only once, so that a dialog which was opened later always handles the key first.
  useEffect(() => onBackKey(() => press()), []);
}

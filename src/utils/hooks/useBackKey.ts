import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { type BackKeyListener, onBackKey } from '#/platform/device/backKey';

/** Handles Android's back key while the screen has focus. */
export function useBackKey(listener: BackKeyListener) {
  const isFocused = useIsFocused();
  const press = useEffectEvent(() => isFocused && listener());
  // The hook subscribes only once: the newest subscriber gets the back key first, which must be a dialog opened later.
  useEffect(() => onBackKey(() => press()), []);
}

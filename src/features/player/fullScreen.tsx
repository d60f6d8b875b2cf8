import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StatusBar } from 'react-native';
import { onBackKey } from '#/platform/device/backKey';
import { setNavigationBarHidden } from '#/platform/device/navigationBar';
import { lockLandscape, lockPortrait } from '#/platform/device/orientation';
import { onOrientationLock } from '#/platform/device/orientationLock';
import { reportError } from '#/platform/reportError';
import { saveMicroFullSwitchStatus } from '#/store/slices/microReducer';
import { store } from '#/store/store';

/** Rotates the app to landscape and hides Android's navigation bar, or reverts both. */
export async function turnScreen(isFull: boolean) {
  // Also resets the full-screen flag of the short videos, which is in the store as it affects the whole tab.
  if (!isFull) store.dispatch(saveMicroFullSwitchStatus(false));
  setNavigationBarHidden(isFull);
  // Tablets in split-screen mode refuse to rotate; the player then uses the space that it has.
  await (isFull ? lockLandscape() : lockPortrait()).catch(reportError);
}

/** Whether this screen has switched the app to landscape. Leaving the screen switches it back. */
export function useFullScreen(onChange?: (isFull: boolean) => void) {
  const navigation = useNavigation();
  const [isFull, setFull] = useState(false);
  const follow = useEffectEvent((isLandscape: boolean) => {
    // Another screen may have turned the app.
    if (isLandscape === isFull || (isLandscape && !navigation.isFocused())) return;
    setFull(isLandscape);
    onChange?.(isLandscape);
  });
  // A player may disappear while its screen stays in front, which `FullScreenGuard` ignores.
  const turnBack = useEffectEvent(() => {
    if (isFull) void turnScreen(false);
  });

  useEffect(() => () => turnBack(), []);
  useEffect(() => onOrientationLock(follow), []);
  return isFull;
}

/** Hides the status bar during full screen. The back key and other screens end full screen through `onLeave`. */
export function FullScreenGuard({ onLeave }: { onLeave: () => void }) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const leave = useEffectEvent(onLeave);

  useEffect(() => {
    if (!isFocused) return;
    const stopListening = onBackKey(() => {
      leave();
      return true;
    });
    return () => {
      stopListening();
      // This also runs when full screen has already ended; the screen is then still focused.
      if (!navigation.isFocused()) leave();
    };
  }, [isFocused, navigation]);
  return <StatusBar hidden animated showHideTransition="slide" />;
}

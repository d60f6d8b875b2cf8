import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StatusBar } from 'react-native';
import { onBackKey } from '#/platform/device/backKey';
import { ignoreError } from '#/platform/ignoreError';
import { setNavigationBarHidden } from '#/platform/device/navigationBar';
import { lockLandscape, lockPortrait } from '#/platform/device/orientation';
import { onOrientationLock } from '#/platform/device/orientationLock';
import { saveMicroFullSwitchStatus } from '#/store/slices/microReducer';
import { store } from '#/store/store';

/** Turns the app on its side without Android's navigation bar, or back. */
export async function turnScreen(isFull: boolean) {
  // The short videos have theirs in the store, as the whole tab changes with it.
  if (!isFull) store.dispatch(saveMicroFullSwitchStatus(false));
  setNavigationBarHidden(isFull);
  // Tablets that share their screen refuse to turn; the player still takes all the room it has.
  await (isFull ? lockLandscape() : lockPortrait()).catch(ignoreError);
}

/** Whether the app has turned to landscape while this screen was in front. It turns back when the caller goes. */
export function useFullScreen(onChange?: (isFull: boolean) => void) {
  const navigation = useNavigation();
  const [isFull, setFull] = useState(false);
  const follow = useEffectEvent((isLandscape: boolean) => {
    if (isLandscape === isFull || (isLandscape && !navigation.isFocused())) return;
    setFull(isLandscape);
    onChange?.(isLandscape);
  });
  const turnBack = useEffectEvent(() => void (isFull && turnScreen(false)));

  useEffect(() => () => turnBack(), []);
  useEffect(() => onOrientationLock((isLandscape) => follow(isLandscape)), []);
  return isFull;
}

/** Stands in a player during full screen: hides the status bar, and leaves on the back key or with its screen. */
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
      if (!navigation.isFocused()) leave();
    };
  }, [isFocused, navigation]);
  return <StatusBar hidden animated showHideTransition="slide" />;
}

import { BackHandler } from 'react-native';

/** Returns true when it has handled the back key; earlier listeners are then not called. */
export type BackKeyListener = () => boolean;

export function onBackKey(listener: BackKeyListener) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

import { BackHandler } from 'react-native';

/** Answers true when it has consumed the press; then no earlier listener is asked. */
export type BackKeyListener = () => boolean;

export function onBackKey(listener: BackKeyListener) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

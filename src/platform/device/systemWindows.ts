import { NativeModules, Platform } from 'react-native';

/**
 * With `true`, Android keeps the app's content between its system bars; with `false`, the content extends behind them.
 * Needs the native module `SystemWindows`, which is not part of the app yet.
 */
export function setDecorFitsSystemWindows(fits: boolean) {
  if (Platform.OS === 'android') NativeModules.SystemWindows?.setDecorFitsSystemWindows?.(fits);
}

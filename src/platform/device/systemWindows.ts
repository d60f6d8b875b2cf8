import { NativeModules, Platform } from 'react-native';

/**
 * With `true`, Android keeps the app's content between its system bars; with `false`, the content extends behind them.
 * Does nothing in builds without the app's native module.
 */
export function setDecorFitsSystemWindows(fits: boolean) {
  if (Platform.OS === 'android') NativeModules.SystemWindows?.setDecorFitsSystemWindows?.(fits);
}

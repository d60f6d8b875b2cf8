import { NativeModules, Platform } from 'react-native';

/**
 * With true Android keeps the app's content between its system bars, with false the content reaches behind them. Only
 * builds that hold the app's own module can change it.
 */
export function setDecorFitsSystemWindows(fits: boolean) {
  if (Platform.OS === 'android') NativeModules.SystemWindows?.setDecorFitsSystemWindows?.(fits);
}

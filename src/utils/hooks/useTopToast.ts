import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { toastShow } from '../toasts';

/** Returns a function that shows a toast below the status bar. */
export function useTopToast() {
  const { top } = useSafeAreaInsets();
  return (message: string) => toastShow({ message, top });
}

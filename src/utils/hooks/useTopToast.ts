import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { toastShow } from '../toasts';

/** Returns the function that shows a message at the top of the screen, below the phone's own bar. */
export function useTopToast() {
  const { top } = useSafeAreaInsets();
  return (message: string) => toastShow({ message, top });
}

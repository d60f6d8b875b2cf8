import { NavigationContext } from '@react-navigation/native';
import { createContext, type RefObject, useContext } from 'react';

/** Whether the dialog around a pressable is open; one that is closing is not. */
export const OpenDialogContext = createContext<Readonly<RefObject<boolean>>>({ current: true });

/** Returns a function that tells whether the caller's screen has focus and its dialog is open. */
export function useInFront() {
  const navigation = useContext(NavigationContext);
  const isDialogOpen = useContext(OpenDialogContext);
  return () => isDialogOpen.current && (navigation?.isFocused() ?? true);
}

import { NavigationContext } from '@react-navigation/native';
import { createContext, type RefObject, useContext } from 'react';

/** Whether the dialog around a pressable is open; one that leaves is not. */
export const OpenDialogContext = createContext<Readonly<RefObject<boolean>>>({ current: true });

/** Gives a call that tells whether the caller's screen is in front and its dialog open. */
export function useInFront() {
  const navigation = useContext(NavigationContext);
  const isDialogOpen = useContext(OpenDialogContext);
  return () => isDialogOpen.current && (navigation?.isFocused() ?? true);
}

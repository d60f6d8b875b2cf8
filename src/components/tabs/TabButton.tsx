import type { BottomTabBarButtonProps } from '@react-navigation/bottom-tabs';
import { PressView } from '../pressables/PressView';

/** The button of a bottom tab, for which the same presses count as for any other button. */
export const TabButton = ({ href: _, ...tab }: BottomTabBarButtonProps) => (
  <PressView {...tab} feedback="none" debounceTime={0} hideKeyboard={false} />
);

import type { BottomTabBarButtonProps } from '@react-navigation/bottom-tabs';
import { PressView } from '../pressables/PressView';

/** The button of a bottom tab, with the double-tap rules of `PressView`. In browsers an `href` would make it a link. */
export const TabButton = ({ href: _, ref: __, ...tab }: BottomTabBarButtonProps) => (
  <PressView {...tab} feedback="none" debounceTime={0} hideKeyboard={false} />
);

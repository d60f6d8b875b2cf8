import { type Insets, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { PRESS_DURATION, pressFeedback } from './pressFeedback';
import type { TouchableProps } from './Touchable';

export function Touchable({ feedback, keepsFocus, hitSlop, style, children, ...rest }: TouchableProps) {
  const focus = keepsFocus && { onMouseDown: (event: Event) => event.preventDefault() };
  // Browsers know `aria-selected` on tabs and options only.
  const { 'aria-selected': isSelected, role = rest.accessibilityRole } = rest;
  const state = role === 'button' && { 'aria-selected': undefined, 'aria-pressed': isSelected };
  return (
    <Pressable
      {...rest}
      {...focus}
      {...state}
      tabIndex={rest.accessible === false ? -1 : rest.tabIndex}
      style={({ pressed }) => [styles.base, style, pressed && pressFeedback(feedback, style, (_, value) => value)]}
    >
      {hitSlop ? <View style={[styles.around, reach(hitSlop)]} /> : null}
      {children}
    </Pressable>
  );
}

/** Keys by role that React Native for Web leaves to browsers, which handle them for native elements only. */
const KEYS: Partial<Record<string, string>> = { link: 'Enter', checkbox: ' ', radio: ' ', switch: ' ', tab: ' ' };

function pressByKey(event: KeyboardEvent) {
  const { target, key, type } = event;
  if (!(target instanceof HTMLElement) || KEYS[target.role ?? ''] !== key) return;
  // Otherwise the space bar would scroll the page.
  event.preventDefault();
  // While a key is held, `keydown` repeats.
  if (type === 'keyup') target.click();
}
document.addEventListener('keydown', pressByKey);
document.addEventListener('keyup', pressByKey);

/** Browsers have no `hitSlop`, so an invisible element enlarges the touch area. */
function reach(slop: Insets | number) {
  const beyond = (side: keyof Insets) => -((typeof slop === 'number' ? slop : slop[side]) ?? 0);
  return { top: beyond('top'), right: beyond('right'), bottom: beyond('bottom'), left: beyond('left') };
}

// A CSS transition costs nothing while nobody presses the view.
const transition = { transitionProperty: 'transform, opacity', transitionDuration: `${PRESS_DURATION}ms` };

const styles = StyleSheet.create({
  base: { userSelect: 'none', ...transition } as ViewStyle,
  around: { position: 'absolute' },
});

import { Pressable, StyleSheet } from 'react-native';
import type { TouchableProps } from './Touchable';

export function Touchable({ feedback, keepsFocus, style, ...rest }: TouchableProps) {
  const focus = keepsFocus && { onMouseDown: (event: Event) => event.preventDefault() };
  return <Pressable {...rest} {...focus} style={({ pressed }) => [styles.base, style, pressed && styles[feedback]]} />;
}

// The browser animates the change by itself, which costs nothing while no one presses.
const transition = { transitionProperty: 'transform, opacity', transitionDuration: '120ms' };

const styles = StyleSheet.create({
  base: { userSelect: 'none', ...transition },
  bounce: { transform: [{ scale: 0.96 }] },
  dim: { opacity: 0.5 },
  none: {},
});

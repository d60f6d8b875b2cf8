import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsInWindow } from '#/platform/views/useIsInWindow.web';
import { DOT_DELAYS, DOTS_CYCLE, dotStyles } from './dots';

/** CSS animates the loading dots, so they move even while the page is busy. Dots out of sight stand still. */
export function DotIndicator() {
  const row = useRef<View>(null);
  const isInWindow = useIsInWindow(row);
  return (
    <View ref={row} role="progressbar" aria-label="加載中" style={dotStyles.row}>
      {DOT_DELAYS.map((delay) => (
        <View
          key={delay}
          style={[dotStyles.dot, isInWindow ? styles.pulse : small, { animationDelay: `${delay}ms` } as object]}
        />
      ))}
    </View>
  );
}

const small = { transform: [{ scale: 0.5 }] };

// The casts are for CSS animations, which React Native's types lack.
const styles = StyleSheet.create({
  pulse: {
    // The look during the delay.
    ...small,
    animationKeyframes: { '0%': small, '25%': { transform: [{ scale: 1 }] }, '50%': small, '100%': small },
    animationDuration: `${DOTS_CYCLE}ms`,
    animationIterationCount: 'infinite',
  } as object,
});

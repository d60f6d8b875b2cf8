import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsInWindow } from '#/platform/views/useIsInWindow.web';
import { dotStyles, dots, period } from './dots';

/** The browser moves the dots by itself, also while the page is busy. Those at the far end of a list stand still. */
export function DotIndicator() {
  const row = useRef<View>(null);
  const isInWindow = useIsInWindow(row);
  return (
    <View ref={row} role="progressbar" style={dotStyles.row}>
      {dots.map((delay) => (
        <View
          key={delay}
          style={[dotStyles.dot, isInWindow ? styles.pulse : small, { animationDelay: `${delay}ms` } as object]}
        />
      ))}
    </View>
  );
}

const small = { transform: [{ scale: 0.5 }] };

const styles = StyleSheet.create({
  pulse: {
    ...small,
    animationKeyframes: { '0%': small, '25%': { transform: [{ scale: 1 }] }, '50%': small, '100%': small },
    animationDuration: `${period}ms`,
    animationIterationCount: 'infinite',
  } as object,
});

import { StyleSheet, View } from 'react-native';
import { dotStyles, dots, period } from './dots';

/** The browser moves the dots by itself, also while the page is busy and at no cost while they are out of sight. */
export function DotIndicator() {
  return (
    <View role="progressbar" style={dotStyles.row}>
      {dots.map((delay) => (
        <View key={delay} style={[dotStyles.dot, styles.pulse, { animationDelay: `${delay}ms` } as object]} />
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

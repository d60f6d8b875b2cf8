/*
 * Frames a block of statistics as a white card with a title row, an optional control at its end
 * and any content below.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { scaleStyle } from '#/theme';

interface CardProps {
  title: string;
  /** A button at the end of the title's row. */
  action?: ReactNode;
  children: ReactNode;
}

/**
 * Without an `action` the title stays at the start of the row, since `space-between` has nothing
 * to push apart.
 */
export const Card = ({ title, action, children }: CardProps) => (
  <View style={styles.card}>
    <View style={styles.header}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {action}
    </View>
    {children}
  </View>
);

/**
 * Margins do not collapse in React Native, so the bottom one is 0: stacked cards lie 20 apart, not
 * 40. `overflow` clips the content to the rounded corners.
 */
const styles = scaleStyle({
  card: { margin: 20, marginBottom: 0, borderRadius: 16, backgroundColor: '$White', overflow: 'hidden' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 88,
    paddingHorizontal: 28,
    borderBottomWidth: 1,
    borderBottomColor: '$Divider',
  },
  title: { fontSize: 32, fontWeight: '600', color: '$BlackS' },
});

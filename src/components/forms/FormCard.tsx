import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { scaleStyle } from '#/theme';

export const FormCard = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.card}>
    {title && (
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    )}
    {children}
  </View>
);

const styles = scaleStyle({
  card: { gap: 28, padding: 28, borderRadius: 20, overflow: 'hidden', backgroundColor: '$White' },
  title: { fontSize: 30, fontWeight: 'bold', color: '$BlackS' },
});

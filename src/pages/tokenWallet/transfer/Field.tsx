import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { scaleStyle } from '#/theme';

/** A titled section of the transfer form. */
export const Field = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.field}>
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
);

const styles = scaleStyle({
  field: { gap: 16 },
  title: { fontSize: 28, fontWeight: '500', color: '$BlackS' },
});

import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { scaleStyle } from '#/utils/theme';

/** A titled part of the form with its grey box. */
export const Field = ({ title, children, notes }: { title: string; children: ReactNode; notes?: ReactNode }) => (
  <View style={styles.field}>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.box}>{children}</View>
    {notes}
  </View>
);

const styles = scaleStyle({
  field: { gap: 16 },
  title: { fontSize: 28, fontWeight: '500', color: '$BlackS' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 92,
    paddingHorizontal: 24,
    borderRadius: 12,
    backgroundColor: '$PageBg',
  },
});

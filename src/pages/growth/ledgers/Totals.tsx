import { Text, View } from 'react-native';
import { FittingText } from '#/platform/views/FittingText';
import { scaleStyle } from '#/theme';

/** A card with several labelled figures side by side. */
export const Totals = ({ figures }: { figures: [label: string, value: string | number][] }) => (
  <View style={styles.card}>
    {figures.map(([label, value]) => (
      <View key={label} style={styles.cell}>
        <Text style={styles.label}>{label}</Text>
        <FittingText style={styles.value}>{value}</FittingText>
      </View>
    ))}
  </View>
);

const styles = scaleStyle({
  card: {
    flexDirection: 'row',
    marginHorizontal: 24,
    paddingVertical: 28,
    borderRadius: 20,
    backgroundColor: '$White',
  },
  cell: { flex: 1, alignItems: 'center', gap: 12, paddingHorizontal: 8 },
  label: { fontSize: 24, color: '$BlackL' },
  value: { fontSize: 32, fontWeight: '600', color: '$BlackS' },
});

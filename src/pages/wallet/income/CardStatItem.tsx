import { Text, View } from 'react-native';
import { FittingText } from '#/platform/views/FittingText';
import { scaleStyle } from '#/theme';

interface CardStatItemProps {
  label: string;
  value: string;
}

/** A labelled figure in a row of several. */
export const CardStatItem = ({ label, value }: CardStatItemProps) => (
  <View style={styles.cell}>
    <Text numberOfLines={1} style={styles.label}>
      {label}
    </Text>
    <FittingText style={styles.value}>{value}</FittingText>
  </View>
);

const styles = scaleStyle({
  cell: { flex: 1, gap: 6 },
  label: { fontSize: 24, color: 'rgba(255, 255, 255, 0.8)' },
  value: { fontSize: 32, fontWeight: 'bold', color: '$White' },
});

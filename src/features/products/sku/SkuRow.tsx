import { Text, View } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/utils/theme';
import type { SkuValueState } from './sku';

interface SkuRowProps {
  title: string;
  values: SkuValueState[];
  onToggle: (value: string) => void;
}

/** One attribute with a chip for each of its values. */
export function SkuRow({ title, values, onToggle }: SkuRowProps) {
  return (
    <View role="radiogroup" aria-label={title} style={styles.row}>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.chips}>
        {values.map(({ value, isActive, notClick }) => (
          <PressView
            key={value}
            accessibilityRole="radio"
            aria-checked={isActive}
            disable={notClick}
            debounceTime={0}
            style={[styles.chip, isActive && styles.chosenChip]}
            onPress={() => onToggle(value)}
          >
            <Text numberOfLines={1} style={[styles.value, isActive && styles.chosenValue, notClick && styles.lacking]}>
              {value}
            </Text>
          </PressView>
        ))}
      </View>
    </View>
  );
}

const styles = scaleStyle({
  row: { paddingVertical: 28, borderBottomWidth: 1, borderBottomColor: '$Divider' },
  title: { marginBottom: 20, fontSize: 28, fontWeight: '$Medium', color: '$BlackS' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 20 },
  chip: {
    minWidth: 112,
    maxWidth: 690,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 28,
    borderWidth: 1,
    borderColor: '#f4f5f7',
    borderRadius: 32,
    backgroundColor: '#f4f5f7',
  },
  chosenChip: { borderColor: '$Primary', backgroundColor: 'transparent' },
  value: { fontSize: 26, color: '#323542' },
  chosenValue: { color: '$Primary' },
  lacking: { color: '#32354280' },
});

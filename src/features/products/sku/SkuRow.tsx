import { Text, View } from 'react-native';
import { PressView } from '#/components';
import { scalePx, scaleStyle } from '#/theme';
import type { SkuValueState } from './sku';

interface SkuRowProps {
  title: string;
  values: SkuValueState[];
  onToggle: (valueIndex: number) => void;
}

export function SkuRow({ title, values, onToggle }: SkuRowProps) {
  return (
    <View role="radiogroup" aria-label={title} style={styles.row}>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.chips}>
        {values.map(({ value, isActive, notClick }, index) => (
          <PressView
            key={value}
            // Only one value can be selected, although a second tap deselects it.
            accessibilityRole="radio"
            aria-checked={isActive}
            disable={notClick}
            debounceTime={0}
            hitSlop={scalePx(12)}
            style={[styles.chip, isActive && styles.chosenChip]}
            onPress={() => onToggle(index)}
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
  row: { gap: 20, paddingVertical: 28, borderBottomWidth: 1, borderBottomColor: '#ededed' },
  title: { fontSize: 28, color: '$BlackS' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 24 },
  chip: {
    minWidth: 88,
    maxWidth: 690,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderWidth: 1,
    borderColor: '$PageBg',
    borderRadius: 22,
    backgroundColor: '$PageBg',
  },
  chosenChip: { borderColor: '$Primary', backgroundColor: 'transparent' },
  value: { fontSize: 24, color: '#323542' },
  chosenValue: { color: '$Primary' },
  lacking: { color: '#32354280' },
});

import { StyleSheet, Text, View } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/theme';

interface ChipsProps<Option> {
  options: readonly Option[];
  labelOf: (option: Option) => string;
  chosen: Option | undefined;
  onChoose: (option: Option) => void;
}

/** A group of radio buttons in the form of chips. */
export const Chips = <Option,>({ options, labelOf, chosen, onChoose }: ChipsProps<Option>) => (
  <View role="radiogroup" style={styles.chips}>
    {options.map((option, index) => (
      <PressView
        key={index}
        accessibilityRole="radio"
        aria-checked={option === chosen}
        style={[styles.chip, option === chosen && styles.chosen]}
        onPress={() => onChoose(option)}
      >
        <Text style={[styles.label, option === chosen && styles.chosenLabel]}>{labelOf(option)}</Text>
      </PressView>
    ))}
  </View>
);

const styles = scaleStyle({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  chip: {
    minWidth: 221,
    maxWidth: '100%',
    minHeight: 81,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '$BlackXL',
    borderRadius: 10,
  },
  chosen: { borderColor: '#f94344', backgroundColor: '#fff2f2' },
  label: { fontSize: 28, color: '$BlackS' },
  chosenLabel: { color: '#F94344' },
});

import { Text, View } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/theme';

interface ChoiceRowsProps<Value> {
  rows: readonly { label: string; value: Value }[];
  chosen?: Value;
  onChoose: (value: Value) => void;
}

/** A column of radio buttons. */
export const ChoiceRows = <Value extends string | number>({ rows, chosen, onChoose }: ChoiceRowsProps<Value>) => (
  <View role="radiogroup" style={styles.rows}>
    {rows.map(({ label, value }) => {
      const isChosen = value === chosen;
      return (
        <PressView
          key={value}
          accessibilityRole="radio"
          aria-checked={isChosen}
          style={styles.row}
          onPress={() => onChoose(value)}
        >
          <Text style={[styles.label, isChosen && styles.chosen]}>{label}</Text>
          {isChosen && <View style={styles.dot} />}
        </PressView>
      );
    })}
  </View>
);

const styles = scaleStyle({
  rows: { paddingBottom: 20 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 96,
    marginHorizontal: 40,
  },
  label: { fontSize: 30, color: '#000' },
  chosen: { color: '#2695FF' },
  dot: { width: 18, height: 18, borderRadius: 9, backgroundColor: '#2695FF' },
});

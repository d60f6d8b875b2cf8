import { Text, View } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/theme';

interface ChoiceRowsProps<Row> {
  rows: readonly Row[];
  chosen?: Row;
  onChoose: (row: Row) => void;
}

export const ChoiceRows = <Row extends { label: string }>({ rows, chosen, onChoose }: ChoiceRowsProps<Row>) => (
  <View role="radiogroup" style={styles.rows}>
    {rows.map((row) => {
      const isChosen = row === chosen;
      return (
        <PressView
          key={row.label}
          accessibilityRole="radio"
          aria-checked={isChosen}
          style={styles.row}
          onPress={() => onChoose(row)}
        >
          <Text style={[styles.label, isChosen && styles.chosen]}>{row.label}</Text>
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

import { Text, View } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/theme';

const AMOUNTS = ['200', '500', '1000', '2000'];

export const QuickAmounts = ({ amount, onSelect }: { amount: string; onSelect: (amount: string) => void }) => (
  <View role="radiogroup" style={styles.row}>
    {AMOUNTS.map((choice) => (
      <PressView
        key={choice}
        accessibilityRole="radio"
        aria-checked={choice === amount}
        style={[styles.cell, choice === amount && styles.chosen]}
        onPress={() => onSelect(choice)}
      >
        <Text style={[styles.text, choice === amount && styles.chosenText]}>{choice}</Text>
      </PressView>
    ))}
  </View>
);

const styles = scaleStyle({
  row: { flexDirection: 'row', gap: 16 },
  cell: {
    flex: 1,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '$Divider',
    borderRadius: 10,
  },
  chosen: { borderColor: '$Primary' },
  text: { fontSize: 28, color: '$BlackS' },
  chosenText: { color: '$Primary' },
});

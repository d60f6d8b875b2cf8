import { Text, View } from 'react-native';
import { scaleStyle } from '#/theme';
import { Stepper } from './Stepper';

export const QuantityRow = ({ quantity, onChange }: { quantity: number; onChange: (quantity: number) => void }) => (
  <View style={styles.row}>
    <Text style={styles.title}>購買數量</Text>
    <Stepper quantity={quantity} debounceTime={0} onStep={(step) => onChange(quantity + step)} />
  </View>
);

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 28 },
  title: { flex: 1, fontSize: 28, color: '$BlackS' },
});

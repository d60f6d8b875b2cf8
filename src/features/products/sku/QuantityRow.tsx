import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/utils/theme';

export function QuantityRow({ quantity, onStep }: { quantity: number; onStep: (step: number) => void }) {
  const isLeast = quantity <= 1;
  return (
    <View style={styles.row}>
      <Text style={styles.title}>購買數量</Text>
      <PressView
        accessibilityLabel="減少數量"
        disable={isLeast}
        debounceTime={0}
        style={styles.step}
        onPress={() => onStep(-1)}
      >
        <Icon name="minus" size={scalePx(32)} color={isLeast ? themeMap.$BlackL : themeMap.$Black} />
      </PressView>
      <Text role="status" style={styles.quantity}>
        {quantity}
      </Text>
      <PressView accessibilityLabel="增加數量" debounceTime={0} style={styles.step} onPress={() => onStep(1)}>
        <Icon name="plus" size={scalePx(32)} color={themeMap.$Black} />
      </PressView>
    </View>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 28 },
  title: { flex: 1, fontSize: 28, fontWeight: '$Medium', color: '$BlackS' },
  step: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#f4f5f7',
  },
  quantity: { minWidth: 88, textAlign: 'center', fontSize: 30, color: '$BlackS' },
});

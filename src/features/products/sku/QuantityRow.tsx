import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/utils/theme';

const SLOP = scalePx(20);

export function QuantityRow({ quantity, onStep }: { quantity: number; onStep: (step: number) => void }) {
  const isLeast = quantity <= 1;
  return (
    <View style={styles.row}>
      <Text style={styles.title}>購買數量</Text>
      <PressView
        accessibilityLabel="減少數量"
        disable={isLeast}
        debounceTime={0}
        hitSlop={SLOP}
        style={styles.step}
        onPress={() => onStep(-1)}
      >
        <Icon name="minus" size={scalePx(32)} color={isLeast ? themeMap.$BlackL : themeMap.$Black} />
      </PressView>
      <Text role="status" style={styles.quantity}>
        {quantity}
      </Text>
      <PressView
        accessibilityLabel="增加數量"
        debounceTime={0}
        hitSlop={SLOP}
        style={styles.step}
        onPress={() => onStep(1)}
      >
        <Icon name="plus" size={scalePx(32)} color={themeMap.$Black} />
      </PressView>
    </View>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 28 },
  title: { flex: 1, fontSize: 28, color: '$BlackS' },
  step: { width: 60, height: 44, alignItems: 'center', justifyContent: 'center', backgroundColor: '$PageBg' },
  quantity: {
    minWidth: 76,
    textAlign: 'center',
    fontSize: 26,
    lineHeight: 44,
    color: '$BlackS',
    backgroundColor: '$PageBg',
  },
});

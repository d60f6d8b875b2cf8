import { Text, View } from 'react-native';
import { CardWords, Icon, PressView } from '#/components';
import { announce } from '#/platform/views/announce';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';

interface StepperProps {
  quantity: number;
  onStep: (step: 1 | -1) => void;
  /** See `debounceTime` of `PressView`. */
  debounceTime?: number;
}

const SLOP = scalePx(20);

/** Buttons that change a quantity by one; the minimum is 1. */
export function Stepper({ quantity, onStep, debounceTime }: StepperProps) {
  const isLeast = quantity <= 1;
  useUpdateEffect(() => announce(String(quantity)), [quantity]);
  return (
    <View style={styles.row}>
      <PressView
        accessibilityLabel="減少數量"
        disable={isLeast}
        debounceTime={debounceTime}
        hitSlop={SLOP}
        style={[styles.step, isLeast && styles.least]}
        onPress={() => onStep(-1)}
      >
        <Icon name="minus" size={scalePx(32)} color={themeMap.$Black} />
      </PressView>
      <CardWords>
        <Text role="status" style={styles.quantity}>
          {quantity}
        </Text>
      </CardWords>
      <PressView
        accessibilityLabel="增加數量"
        debounceTime={debounceTime}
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
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  step: { width: 60, height: 44, alignItems: 'center', justifyContent: 'center', backgroundColor: '$PageBg' },
  least: { opacity: 0.5 },
  quantity: {
    minWidth: 76,
    textAlign: 'center',
    fontSize: 26,
    lineHeight: 44,
    color: '$BlackS',
    backgroundColor: '$PageBg',
  },
});

import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components';
import { useStackNavigation } from '#/navigation';
import type { SelfOrder } from '#/net/contract/orders';
import { scalePx, scaleStyle } from '#/theme';
import { askToChange, payOrder } from '../order/actions';
import { getButtons, type OrderButton } from '../order/states';

interface OrderActionBarProps {
  order: SelfOrder;
  /** Saves the delivery address; the payment starts only if this succeeds. */
  saveReceiver: () => Promise<boolean>;
}

export function OrderActionBar({ order: { id, status }, saveReceiver }: OrderActionBarProps) {
  const navigation = useStackNavigation();
  const { bottom } = useSafeAreaInsets();
  async function pay() {
    if (await saveReceiver()) await payOrder(id);
  }

  const leave = { onDone: navigation.goBack };
  const actions: Record<OrderButton['action'], () => void> = {
    cancel: () => askToChange('cancel', id, leave),
    delete: () => askToChange('delete', id, leave),
    confirm: () => askToChange('confirm', id),
    pay,
  };
  return (
    <View style={[styles.bar, { paddingBottom: bottom || scalePx(10) }]}>
      {getButtons(status).map(({ type, label, action }) => (
        <Button
          key={label}
          title={label}
          isGradient={type === 'gradient'}
          type={type === 'gradient' ? 'Solid' : 'Outline'}
          style={[styles.button, type === 'normal' && styles.normal]}
          textStyle={[styles.label, type === 'normal' && styles.normalLabel]}
          onPress={actions[action]}
        />
      ))}
    </View>
  );
}

const styles = scaleStyle({
  bar: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: 24,
    minHeight: 88,
    paddingTop: 14,
    paddingHorizontal: 24,
    borderTopWidth: 1,
    borderTopColor: '$Divider',
    backgroundColor: '$White',
  },
  button: { minWidth: 150, height: 60, borderRadius: 30, paddingHorizontal: 20 },
  normal: { borderColor: '#DBDBDB', backgroundColor: '$White' },
  label: { fontSize: 26 },
  normalLabel: { color: '$BlackM' },
});

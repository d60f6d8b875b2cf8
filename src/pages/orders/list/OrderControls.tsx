import { Text, View } from 'react-native';
import { Button, type ButtonProps, Icon } from '#/components';
import { canPayShop } from '#/features/payment';
import type { SelfOrder } from '#/net/contract/orders';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { askToChange, payOrder } from '../order/actions';
import { minutesToPay } from '../order/deadlines';
import { orderIcons } from '../order/icons';
import { descTextPloy, stateOf } from '../order/states';
import { outsideShops } from './outsideShops';

/** The bottom row of an order's card: the time left to pay, and the buttons. */
export function OrderControls({ order }: { order: SelfOrder }) {
  const { id, type, status } = order;
  const pay = () => payOrder(id);
  if (outsideShops[type]) return null;
  switch (stateOf(status)) {
    case 'unpaid':
      return (
        <View style={styles.row}>
          <Icon name={orderIcons.clock} size={scalePx(28)} color={themeMap.$BlackL} />
          <Text style={styles.text}>
            支付剩余
            <TimeToPay order={order} />
          </Text>
          {canPayShop && <ControlButton title="去支付" onPress={pay} />}
        </View>
      );
    case 'shipped':
      return (
        <View style={styles.row}>
          <ControlButton title="確認收貨" onPress={() => askToChange('confirm', id, { progress: '正在簽收訂單' })} />
        </View>
      );
    case 'closed':
      return descTextPloy(status) ? <Text style={[styles.text, styles.reason]}>{descTextPloy(status)}</Text> : null;
    default:
      return null;
  }
}

const TimeToPay = ({ order }: { order: SelfOrder }) => (
  <Text style={styles.time}>{useClockText(minutesToPay, order)}</Text>
);

const ControlButton = (press: Pick<ButtonProps, 'title' | 'onPress'>) => (
  <Button isGradient {...press} style={styles.button} textStyle={styles.label} />
);

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, justifyContent: 'flex-end', marginTop: 20 },
  text: { flex: 1, fontSize: 24, color: '$BlackL' },
  reason: { marginTop: 20 },
  time: { color: '$Primary' },
  button: { minWidth: 160, height: 60, borderRadius: 30, paddingHorizontal: 20 },
  label: { fontSize: 26 },
});

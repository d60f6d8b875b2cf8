import { Text, View } from 'react-native';
import { Image } from '#/components';
import type { SelfOrder } from '#/net/contract/orders';
import { calcPrice } from '#/utils/figures/money';
import { parseObj } from '#/utils/text/json';
import { scaleStyle } from '#/theme';
import { linesOf } from '../order/record';
import recharge from '../order/recharge.svg';
import { LineSum, OrderLine } from './OrderLine';
import { OrderSectionCard } from './OrderSectionCard';
import rechargeIcon from './recharge_icon.svg';

const phoneOf = (order: SelfOrder) => String(parseObj(linesOf(order)[0]?.extra, 'phone') ?? '');

export const TopUpPhoneCard = ({ order }: { order: SelfOrder }) => (
  <OrderSectionCard>
    <View style={styles.row}>
      <Image src={rechargeIcon} style={styles.icon} />
      <Text style={styles.phone}>話費充值號碼：{phoneOf(order)}</Text>
    </View>
  </OrderSectionCard>
);

export function TopUpProductCard({ order }: { order: SelfOrder }) {
  const { name, price = 0, num = 0 } = linesOf(order)[0] ?? {};
  const facts = [`充值號碼：${phoneOf(order)}`, `充值面額：${calcPrice(price)}元`];
  return (
    <OrderSectionCard>
      <OrderLine picture={recharge} name={name} facts={facts} price={price} num={num} />
      <LineSum num={num} amount={order.moneyItems} />
    </OrderSectionCard>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  icon: { width: 72, height: 72 },
  phone: { flex: 1, fontSize: 28, color: '$BlackS' },
});

import { Text, View } from 'react-native';
import { Image } from '#/components';
import type { SelfOrder } from '#/net/contract/orders';
import { calcPrice } from '#/utils/figures/money';
import { parseObj } from '#/utils/text/json';
import { scaleStyle } from '#/utils/theme';
import { linesOf } from '../order/record';
import recharge from '../order/recharge.svg';
import { LineSum } from './LineSum';
import { OrderSectionCard } from './OrderSectionCard';
import rechargeIcon from './recharge_icon.svg';

const phoneOf = (order: SelfOrder) => String(parseObj(linesOf(order)[0]?.extra, 'phone') ?? '');

/** Which phone a top-up is for. */
export const TopUpPhoneCard = ({ order }: { order: SelfOrder }) => (
  <OrderSectionCard>
    <View style={styles.row}>
      <Image src={rechargeIcon} style={styles.icon} />
      <Text style={styles.phone}>話費充值號碼：{phoneOf(order)}</Text>
    </View>
  </OrderSectionCard>
);

export function TopUpProductCard({ order }: { order: SelfOrder }) {
  const { name = '', price = 0, num = 0 } = linesOf(order)[0] ?? {};
  return (
    <OrderSectionCard>
      <View style={styles.line}>
        <Image src={recharge} style={styles.picture} />
        <View style={styles.words}>
          <Text style={styles.name}>{name}</Text>
          <Text style={styles.fact}>充值號碼：{phoneOf(order)}</Text>
          <Text style={styles.fact}>充值面額：{calcPrice(price)}元</Text>
        </View>
        <View style={styles.figures}>
          <Text style={styles.name}>HK${calcPrice(price)}</Text>
          <Text style={styles.fact}>x{num}</Text>
        </View>
      </View>
      <LineSum num={num} amount={order.moneyItems} />
    </OrderSectionCard>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  icon: { width: 72, height: 72 },
  phone: { flex: 1, fontSize: 28, color: '$BlackS' },
  line: { flexDirection: 'row', gap: 20 },
  picture: { width: 160, height: 160, borderRadius: 12 },
  words: { flex: 1, gap: 10 },
  name: { fontSize: 28, lineHeight: 38, color: '$BlackS' },
  fact: { fontSize: 24, lineHeight: 32, color: '$BlackL' },
  figures: { alignItems: 'flex-end', gap: 10 },
});

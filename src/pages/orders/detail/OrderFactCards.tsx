import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { PressView } from '#/components';
import type { SelfOrder } from '#/net/contract/orders';
import { scaleStyle, themeMap } from '#/theme';
import { dict } from '#/utils/dict';
import { calcPrice } from '#/utils/figures/money';
import { copyWithToast } from '#/utils/text/copyWithToast';
import { formatDate } from '#/utils/time/dates';
import { extraOf } from '../order/record';
import { OrderSectionCard } from './OrderSectionCard';

export const OrderMoneyCard = ({ order }: { order: SelfOrder }) => (
  <OrderSectionCard>
    <OrderLabelRow label="商品金額" value={`HK$${calcPrice(order.moneyItems)}`} />
    <OrderLabelRow label="運費" value={`HK$${calcPrice(order.moneyDelivery)}`} color={themeMap.$Primary} />
    <OrderLabelRow label="現金紅包抵扣" value={`-HK$${calcPrice(order.deduction)}`} color={themeMap.$Primary} />
    <OrderLabelRow label="訂單總計" value={`HK$${calcPrice(order.moneyTotal)}`} color={themeMap.$Primary} isLarge />
  </OrderSectionCard>
);

export function OrderInfoCard({ order }: { order: SelfOrder }) {
  const { id, createdAt, payKind = 0, payAt } = order;
  const facts = {
    現金紅包: `HK$${calcPrice(extraOf(order).returnTotalDeduction)}`,
    下單時間: formatDate(createdAt),
    支付方式: dict.payKind[payKind],
    付款時間: formatDate(payAt),
  };
  return (
    <OrderSectionCard>
      {!!id && (
        <OrderLabelRow label="訂單編號" value={String(id)}>
          <PressView
            accessibilityLabel="復制訂單編號"
            style={styles.copy}
            onPress={() => copyWithToast(String(id), '復制成功')}
          >
            <Text style={styles.copyText}>復制</Text>
          </PressView>
        </OrderLabelRow>
      )}
      {Object.entries(facts).map(
        ([label, value]) => value && <OrderLabelRow key={label} label={label} value={value} />,
      )}
    </OrderSectionCard>
  );
}

interface OrderLabelRowProps {
  label: string;
  value: string;
  color?: string;
  isLarge?: boolean;
  children?: ReactNode;
}

const OrderLabelRow = ({ label, value, color = themeMap.$BlackS, isLarge, children }: OrderLabelRowProps) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text style={[styles.value, isLarge && styles.large, { color }]}>{value}</Text>
    {children}
  </View>
);

const styles = scaleStyle({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center' },
  label: { fontSize: 26, color: '$BlackM' },
  value: { flex: 1, textAlign: 'right', fontSize: 26 },
  large: { fontSize: 34, fontWeight: '$Medium' },
  copy: { marginLeft: 16, paddingHorizontal: 14, borderWidth: 1, borderRadius: 20, borderColor: '$BlackXL' },
  copyText: { fontSize: 22, lineHeight: 36, color: '$BlackM' },
});

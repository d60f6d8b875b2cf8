import { Text } from 'react-native';
import { PressView } from '#/components';
import type { SelfOrder } from '#/net/contract/orders';
import { dict } from '#/utils/constants';
import { calcPrice } from '#/utils/figures/money';
import { copyWithToast } from '#/utils/text/copyWithToast';
import { scaleStyle } from '#/utils/theme';
import { formatDate } from '#/utils/time/dates';
import { extraOf } from '../order/record';
import { OrderLabelRow } from './OrderLabelRow';
import { OrderSectionCard } from './OrderSectionCard';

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
      <OrderLabelRow label="訂單編號" value={String(id)}>
        <PressView
          accessibilityLabel="復制訂單編號"
          style={styles.copy}
          onPress={() => copyWithToast(String(id), '復制成功')}
        >
          <Text style={styles.copyText}>復制</Text>
        </PressView>
      </OrderLabelRow>
      {Object.entries(facts).map(
        ([label, value]) => value && <OrderLabelRow key={label} label={label} value={value} />,
      )}
    </OrderSectionCard>
  );
}

const styles = scaleStyle({
  copy: { marginLeft: 16, paddingHorizontal: 14, borderWidth: 1, borderRadius: 20, borderColor: '$BlackXL' },
  copyText: { fontSize: 22, lineHeight: 36, color: '$BlackM' },
});

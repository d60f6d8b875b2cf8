import type { SelfOrder } from '#/net/contract/orders';
import { calcPrice } from '#/utils/figures/money';
import { themeMap } from '#/utils/theme';
import { OrderLabelRow } from './OrderLabelRow';
import { OrderSectionCard } from './OrderSectionCard';

const { $Primary } = themeMap;

export const OrderMoneyCard = ({ order }: { order: SelfOrder }) => (
  <OrderSectionCard>
    <OrderLabelRow label="商品金額" value={`HK$${calcPrice(order.moneyItems)}`} />
    <OrderLabelRow label="運費" value={`HK$${calcPrice(order.moneyDelivery)}`} color={$Primary} />
    <OrderLabelRow label="現金紅包抵扣" value={`-HK$${calcPrice(order.deduction)}`} color={$Primary} />
    <OrderLabelRow label="訂單總計" value={`HK$${calcPrice(order.moneyTotal)}`} color={$Primary} isLarge />
  </OrderSectionCard>
);

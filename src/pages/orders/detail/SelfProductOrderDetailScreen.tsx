import { useIsFocused } from '@react-navigation/native';
import { ScrollView, Text, View } from 'react-native';
import { Image, PageView, statusOf } from '#/components';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import type { SelfOrder, SelfOrderSku } from '#/net/contract/orders';
import { getExpressDetail, getOrderDetail } from '#/net/endpoints/orders';
import { scaleStyle, themeMap } from '#/theme';
import { calcPrice } from '#/utils/figures/money';
import { parseObj } from '#/utils/text/json';
import { formatAttrText } from '#/utils/text/validators';
import recharge from '../order/recharge.svg';
import { linesOf, withPayment } from '../order/record';
import { isGoods, stateOf, TOP_UP } from '../order/states';
import { useOrderChanges } from '../order/useOrderChanges';
import { OrderActionBar } from './OrderActionBar';
import { OrderExpressCard } from './OrderExpressCard';
import { OrderInfoCard, OrderMoneyCard } from './OrderFactCards';
import { LineSum, OrderLine } from './OrderLine';
import { OrderReceiverCard } from './OrderReceiverCard';
import { OrderSectionCard } from './OrderSectionCard';
import { OrderStatusHeader } from './OrderStatusHeader';
import rechargeIcon from './recharge_icon.svg';
import { useReceiverPick } from './useReceiverPick';

const phoneOf = (order: SelfOrder) => String(parseObj(linesOf(order)[0]?.extra, 'phone') ?? '');

const TopUpPhoneCard = ({ order }: { order: SelfOrder }) => (
  <OrderSectionCard>
    <View style={styles.row}>
      <Image src={rechargeIcon} style={styles.icon} />
      <Text style={styles.phone}>話費充值號碼：{phoneOf(order)}</Text>
    </View>
  </OrderSectionCard>
);

function TopUpProductCard({ order }: { order: SelfOrder }) {
  const { name, price = 0, num = 0 } = linesOf(order)[0] ?? {};
  const facts = [`充值號碼：${phoneOf(order)}`, `充值面額：${calcPrice(price)}元`];
  return (
    <OrderSectionCard>
      <OrderLine picture={recharge} name={name} facts={facts} price={price} num={num} />
      <LineSum num={num} amount={order.moneyItems} gap="" />
    </OrderSectionCard>
  );
}

function OrderProductCard({ line, note }: { line: SelfOrderSku; note: string | undefined }) {
  const navigation = useStackNavigation();
  const { itemId, image, name, attrText = '', price, num } = line;
  return (
    <OrderSectionCard onPress={() => navigation.push('productDetailSelf', { itemId: String(itemId) })}>
      <OrderLine picture={image} name={name} facts={[formatAttrText(attrText)]} price={price} num={num} />
      <View style={styles.note}>
        <Text style={styles.noteLabel}>訂單備註</Text>
        <Text style={styles.noteText}>{note || '無'}</Text>
      </View>
      <LineSum num={num} amount={price * num} />
    </OrderSectionCard>
  );
}

/** An order with its parcel, reloaded on every focus and after every change to an order. */
function useOrder(id: number, onChange?: () => void) {
  const isFocused = useIsFocused();
  async function load() {
    const { data } = await getOrderDetail({ params: { id }, showError: false });
    return data && withPayment(data);
  }
  const record = useRequest(load, { key: id, enabled: isFocused });
  const hasParcel = Number(record.value?.deliveryId) > 0;
  const parcel = useRequest(() => getExpressDetail({ params: { id }, showError: false }), {
    key: id,
    enabled: isFocused && hasParcel,
  });
  function reload() {
    record.reload();
    if (hasParcel) parcel.reload();
  }
  useOrderChanges(({ id: changedId, status }) => {
    // If the reload failed, the page would ask for another payment.
    if (changedId === id && status) record.update((order) => ({ ...order, status }));
    if (isFocused) reload();
    // The list of orders below does not reload by itself while this page covers it.
    onChange?.();
  });
  return { record: { ...record, reload }, parcel: parcel.value };
}

const HEADER = {
  backgroundColor: themeMap.$Secondary,
  barStyle: 'light-content',
  centerComponent: null,
  containerStyle: { borderBottomWidth: 0 },
} as const;

export default function SelfProductOrderDetailScreen() {
  const { id, refreshCallback } = useParams('selfProductOrderDetail') ?? {};
  const { record, parcel } = useOrder(Number(id), refreshCallback);
  const order = record.value;
  const pick = useReceiverPick(Number(id), stateOf(order?.status) === 'unpaid');
  // Until it is shipped, a paid order has no buttons.
  const hasBar = !!order && stateOf(order.status) !== 'paid';
  return (
    <PageView headerObj={HEADER} tintColor={themeMap.$White} statusObj={statusOf(record)} reachesEdge={hasBar}>
      {order && (
        <>
          <ScrollView bounces={false} style={styles.scroller} contentContainerStyle={styles.content}>
            <View style={styles.band} />
            <OrderStatusHeader order={order} />
            {parcel && <OrderExpressCard order={order} parcel={parcel} />}
            {isGoods(order) && (
              <>
                <OrderReceiverCard order={order} pick={pick} />
                {linesOf(order).map((line, index) => (
                  <OrderProductCard key={index} line={line} note={order.note} />
                ))}
              </>
            )}
            {order.kind === TOP_UP && (
              <>
                <TopUpPhoneCard order={order} />
                <TopUpProductCard order={order} />
              </>
            )}
            <OrderMoneyCard order={order} />
            <OrderInfoCard order={order} />
          </ScrollView>
          {hasBar && <OrderActionBar order={order} saveReceiver={pick.saveSelected} />}
        </>
      )}
    </PageView>
  );
}

const styles = scaleStyle({
  // Overlaps the header by 1 px, which hides a gap that rounding can leave between them.
  scroller: { flex: 1, marginTop: -1 },
  content: { paddingBottom: 40 },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 220, backgroundColor: '$Secondary' },
  note: { flexDirection: 'row', gap: 40, marginTop: 24 },
  noteLabel: { fontSize: 26, lineHeight: 36, color: '$BlackS' },
  noteText: { flex: 1, fontSize: 26, lineHeight: 36, textAlign: 'right', color: '$BlackL' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  icon: { width: 72, height: 72 },
  phone: { flex: 1, fontSize: 28, color: '$BlackS' },
});

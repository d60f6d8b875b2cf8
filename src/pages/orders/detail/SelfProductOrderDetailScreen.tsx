import { ScrollView, View } from 'react-native';
import { PageView, statusOf } from '#/components';
import { useParams } from '#/navigation';
import { scaleStyle, themeMap } from '#/theme';
import { linesOf } from '../order/record';
import { isGoods, stateOf, TOP_UP } from '../order/states';
import { OrderActionBar } from './OrderActionBar';
import { OrderExpressCard } from './OrderExpressCard';
import { OrderInfoCard, OrderMoneyCard } from './OrderFactCards';
import { OrderProductCard } from './OrderProductCard';
import { OrderReceiverCard } from './OrderReceiverCard';
import { OrderStatusHeader } from './OrderStatusHeader';
import { TopUpPhoneCard, TopUpProductCard } from './TopUpCards';
import { useOrder } from './useOrder';
import { useReceiverPick } from './useReceiverPick';

const HEADER = {
  backgroundColor: themeMap.$Secondary,
  barStyle: 'light-content',
  centerComponent: null,
  containerStyle: { borderBottomWidth: 0 },
} as const;

export default function SelfProductOrderDetailScreen() {
  const { id, refreshCallback } = useParams('selfProductOrderDetail') ?? {};
  const { record, parcel } = useOrder(Number(id), refreshCallback);
  const pick = useReceiverPick(Number(id));
  const order = record.value;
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
                {linesOf(order).map((line, at) => (
                  <OrderProductCard key={at} line={line} note={order.note} />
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
          {hasBar && <OrderActionBar order={order} reload={record.reload} saveReceiver={pick.save} />}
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
});

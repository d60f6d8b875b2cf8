import { Text, View } from 'react-native';
import { Icon, Image } from '#/components';
import { useStackNavigation } from '#/navigation';
import type { ExpressRecord, SelfOrder } from '#/net/contract/orders';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { formatDate } from '#/utils/time/dates';
import { linesOf } from '../order/record';
import express from './express.svg';
import { OrderSectionCard } from './OrderSectionCard';

/** The status of a parcel that the carrier has not collected yet. */
const NOT_COLLECTED = -1;

/** The parcel's latest status; pressing it opens the full tracking. */
export function OrderExpressCard({ order, parcel }: { order: SelfOrder; parcel: ExpressRecord }) {
  const navigation = useStackNavigation();
  const { id, deliveryAt, Receiver } = order;
  const step = parcel.status === NOT_COLLECTED ? { status: '已發貨', time: deliveryAt } : parcel.data?.[0];
  const openTracking = () =>
    navigation.push('selfProductOrderExpressDetail', {
      id,
      image: linesOf(order)[0]?.image,
      address: Receiver?.address,
      regionId: Receiver?.regionId,
      deliveryAt,
    });

  return (
    <OrderSectionCard onPress={openTracking}>
      <View style={styles.row}>
        <Image src={express} style={styles.picture} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.step}>
            {step?.status}
          </Text>
          <Text style={styles.time}>{formatDate(step?.time, 'YYYY-MM-DD HH:mm')}</Text>
        </View>
        <Icon name="right" size={scalePx(32)} color={themeMap.$BlackL} />
      </View>
    </OrderSectionCard>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  picture: { width: 72, height: 72 },
  words: { flex: 1, gap: 6 },
  step: { fontSize: 28, lineHeight: 38, color: '#407fff' },
  time: { fontSize: 24, lineHeight: 32, color: '$BlackL' },
});

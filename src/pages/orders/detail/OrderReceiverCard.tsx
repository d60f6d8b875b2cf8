import { Text, View } from 'react-native';
import { Icon, Image, PressView } from '#/components';
import { useRegionName } from '#/features/addresses';
import type { Receiver, SelfOrder } from '#/net/contract/orders';
import { useStackNavigation } from '#/utils/navigation';
import { scalePx, scaleStyle, themeMap } from '#/utils/theme';
import { orderIcons } from '../order/icons';
import location from '../order/location.svg';
import { OrderSectionCard } from './OrderSectionCard';
import type { ReceiverPick } from './useReceiverPick';

export function OrderReceiverCard({ order, pick }: { order: SelfOrder; pick: ReceiverPick }) {
  const navigation = useStackNavigation();
  const receiver = pick.receiver ?? (order.receiverId ? order.Receiver : undefined);
  const needsReceiver = !order.receiverId && !pick.receiver;
  return (
    <OrderSectionCard>
      {needsReceiver ? (
        <PressView
          style={styles.prompt}
          onPress={() => navigation.push('selfProductAddress', { selectCallback: pick.choose })}
        >
          <Icon name={orderIcons.add} size={scalePx(40)} color={themeMap.$Primary} />
          <Text style={styles.promptText}>請添加收貨地址</Text>
        </PressView>
      ) : (
        <ReceiverRow receiver={receiver} />
      )}
    </OrderSectionCard>
  );
}

function ReceiverRow({ receiver }: { receiver: Receiver | undefined }) {
  const region = useRegionName(receiver?.regionId, '');
  return (
    <View style={styles.row}>
      <Image src={location} style={styles.picture} />
      <View style={styles.words}>
        <View style={styles.person}>
          <Text numberOfLines={1} style={styles.name}>
            {receiver?.name}
          </Text>
          <Text style={styles.phone}>{receiver?.phonenum}</Text>
        </View>
        <Text style={styles.address}>
          {region}
          {receiver?.address}
        </Text>
      </View>
    </View>
  );
}

const styles = scaleStyle({
  prompt: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, paddingVertical: 16 },
  promptText: { fontSize: 28, color: '$BlackS' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  picture: { width: 72, height: 72 },
  words: { flex: 1, gap: 6 },
  person: { flexDirection: 'row', alignItems: 'baseline', gap: 20 },
  name: { flexShrink: 1, fontSize: 30, lineHeight: 40, fontWeight: '$Medium', color: '$BlackS' },
  phone: { fontSize: 26, color: '$BlackM' },
  address: { fontSize: 26, lineHeight: 36, color: '$BlackM' },
});

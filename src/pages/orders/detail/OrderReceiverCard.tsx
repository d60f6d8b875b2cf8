import { Text, View } from 'react-native';
import { Icon, Image, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import type { SelfOrder } from '#/net/contract/orders';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { ReceiverWords } from '../components/ReceiverWords';
import { orderIcons } from '../order/icons';
import location from '../order/location.svg';
import { OrderSectionCard } from './OrderSectionCard';
import type { ReceiverPick } from './useReceiverPick';

export function OrderReceiverCard({ order, pick }: { order: SelfOrder; pick: ReceiverPick }) {
  const navigation = useStackNavigation();
  const hasReceiver = !!order.receiverId;
  const receiver = pick.receiver ?? (hasReceiver ? (order.Receiver ?? {}) : undefined);
  const words = receiver ? (
    <View style={styles.row}>
      <Image src={location} style={styles.picture} />
      <ReceiverWords receiver={receiver} />
    </View>
  ) : (
    <View style={styles.prompt}>
      <Icon name={orderIcons.add} size={scalePx(40)} color={themeMap.$Primary} />
      <Text style={styles.promptText}>請添加收貨地址</Text>
    </View>
  );
  // Until the order has an address, the selected one can be replaced, since the shop may not deliver there.
  const select = () => navigation.push('selfProductAddress', { selectCallback: pick.choose });
  return (
    <OrderSectionCard>
      {hasReceiver || pick.isSaved ? words : <PressView onPress={select}>{words}</PressView>}
    </OrderSectionCard>
  );
}

const styles = scaleStyle({
  prompt: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, paddingVertical: 16 },
  promptText: { fontSize: 28, color: '$BlackS' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  picture: { width: 72, height: 72 },
});

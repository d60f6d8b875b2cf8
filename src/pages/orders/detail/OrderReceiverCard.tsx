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
  // An order with an address must not ask for one, even if the service has sent no record of it.
  const orderReceiver = order.receiverId ? (order.Receiver ?? {}) : undefined;
  const receiver = pick.receiver ?? orderReceiver;
  // Until the order has an address, the selected one can be replaced, since the shop may not deliver there.
  const canSelect = !orderReceiver && !pick.isSaved;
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
  const openAddresses = () => navigation.push('selfProductAddress', { selectCallback: pick.select });
  return (
    <OrderSectionCard>{canSelect ? <PressView onPress={openAddresses}>{words}</PressView> : words}</OrderSectionCard>
  );
}

const styles = scaleStyle({
  prompt: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, paddingVertical: 16 },
  promptText: { fontSize: 28, color: '$BlackS' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  picture: { width: 72, height: 72 },
});

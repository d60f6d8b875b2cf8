import { Text, View } from 'react-native';
import { Icon, Image, Loading, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import type { Receiver } from '#/net/contract/orders';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { ReceiverWords } from '../components/ReceiverWords';
import { orderIcons } from '../order/icons';
import { panelStyles } from './panelStyles';
import stripe from './stripe.svg';
import type { Recipient } from './useRecipient';

/** The delivery address. A press opens the list of addresses, or loads them again after a failure. */
export function RecipientInfo(recipient: Recipient) {
  const { retry, routerParams } = recipient;
  const navigation = useStackNavigation();
  return (
    <PressView
      bounce={false}
      style={[panelStyles.panel, styles.panel]}
      onPress={retry ?? (() => navigation.push('selfProductAddress', routerParams))}
    >
      <View style={styles.content}>
        <Content {...recipient} />
      </View>
      <Image src={stripe} resizeMode="stretch" style={styles.stripe} />
    </PressView>
  );
}

function Content({ recipientInfo, isUnknown, retry }: Recipient) {
  if (recipientInfo) return <Address receiver={recipientInfo} />;
  if (retry) return <Text style={styles.failure}>收貨地址加載失敗，點擊重試</Text>;
  return isUnknown ? <Loading /> : <Invitation />;
}

const Invitation = () => (
  <View style={styles.invitation}>
    <Icon name={orderIcons.add} size={scalePx(40)} color={themeMap.$Primary} />
    <Text style={styles.invite}>添加收貨地址</Text>
  </View>
);

const Address = ({ receiver }: { receiver: Receiver }) => (
  <View style={styles.row}>
    <Icon name={orderIcons.pin} size={scalePx(44)} color={themeMap.$Primary} />
    <ReceiverWords receiver={receiver} />
    <Icon name="right" size={scalePx(36)} color={themeMap.$BlackL} />
  </View>
);

const styles = scaleStyle({
  panel: { paddingHorizontal: 0, paddingVertical: 0, overflow: 'hidden' },
  content: { minHeight: 150, justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 28 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  invitation: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  invite: { fontSize: 30, color: '$BlackS' },
  failure: { fontSize: 28, textAlign: 'center', color: '$BlackL' },
  stripe: { width: '100%', height: 6 },
});

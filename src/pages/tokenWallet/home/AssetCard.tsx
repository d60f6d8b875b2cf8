import { Text, View } from 'react-native';
import { Icon, type IconProps, Image, LinearGradientItem, PressView } from '#/components';
import { FittingText } from '#/platform/views/FittingText';
import { useWalletBalance } from '#/store/selectors';
import { useStackNavigation } from '#/navigation';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import rings from '../assets/rings.svg';
import { tokenWalletIcons } from '../icons';
import { useAddressScanner } from '../useAddressScanner';

/** The user's MIRELCOIN balance, with buttons to scan an address and to receive or transfer tokens. */
export function AssetCard() {
  const navigation = useStackNavigation();
  const total = useWalletBalance().TotalMIRELCOIN;
  const scan = useAddressScanner((transferAddress) => {
    // Waits until the scanner has closed, because closing it would also close a screen opened above it.
    const stop = navigation.addListener('focus', () => {
      stop();
      navigation.push('TransferAccounts', { transferAddress, isToken: true });
    });
  });

  return (
    <LinearGradientItem colors={['#FF7B6E', themeMap.$Primary, '#E0303A']} style={styles.card}>
      <Image src={rings} style={[styles.rings, styles.top]} />
      <Image src={rings} style={[styles.rings, styles.bottom]} />
      <Text style={styles.label}>總資產</Text>
      <FittingText style={styles.total}>{total ?? '--'}</FittingText>
      <View style={styles.operations}>
        <Operation label="掃碼" icon="scan" onPress={scan} />
        <Operation label="收款" icon={tokenWalletIcons.receive} onPress={() => navigation.push('ReceivePayment')} />
        <Operation label="轉賬" icon={tokenWalletIcons.transfer} onPress={() => navigation.push('TransferAccounts')} />
      </View>
    </LinearGradientItem>
  );
}

interface OperationProps {
  label: string;
  icon: IconProps['name'];
  onPress: () => void;
}

const Operation = ({ label, icon, onPress }: OperationProps) => (
  <PressView style={styles.operation} onPress={onPress}>
    <Icon name={icon} size={scalePx(48)} color={themeMap.$White} />
    <Text style={styles.operationText}>{label}</Text>
  </PressView>
);

const styles = scaleStyle({
  card: { padding: 36, paddingBottom: 12 },
  rings: { position: 'absolute', width: 320, height: 320 },
  top: { top: -110, right: -50 },
  bottom: { bottom: -150, left: -80 },
  label: { fontSize: 28, color: '$White' },
  total: { marginTop: 12, fontSize: 68, fontWeight: 'bold', color: '$White' },
  operations: { flexDirection: 'row', marginTop: 36 },
  operation: { flex: 1, alignItems: 'center', gap: 10, paddingVertical: 20 },
  operationText: { fontSize: 26, color: '$White' },
});

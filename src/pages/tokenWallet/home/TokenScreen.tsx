import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { IconDrawing } from '#/assets/drawing';
import { Icon, type IconProps, Image, LinearGradientItem, PageView, PressView } from '#/components';
import { getCoinTotal, getUserWalletBalance, useFreshWallet } from '#/features/payment';
import { useSysConfigValue } from '#/features/sysConfig';
import { useStackNavigation } from '#/navigation';
import { FittingText } from '#/platform/views/FittingText';
import { useCoinTotals, useWalletBalance } from '#/store/selectors';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import rings from '../assets/rings.svg';
import { getBalance, tokens } from '../tokens';
import { useAddressScanner } from '../useAddressScanner';

const tokenWalletIcons = {
  receive: {
    line: 'M12 3.5v11M7.5 10.5l4.5 4.5 4.5-4.5M4 16.5v1.5A2.5 2.5 0 0 0 6.5 20.5h11A2.5 2.5 0 0 0 20 18v-1.5',
  },
  transfer: { line: 'M4 9h15.5M15 4.5 19.5 9M20 15H4.5M9 19.5 4.5 15' },
} satisfies Record<string, IconDrawing>;

/** The user's MIRELCOIN balance, with buttons to scan an address and to receive or transfer tokens. */
function AssetCard() {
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

/** The list of tokens with their balances. */
function TokenPanel() {
  const navigation = useStackNavigation();
  const totals = useCoinTotals();
  const reward = useSysConfigValue('coinRecommendRewardRatio');

  return (
    <View style={styles.panel}>
      <Text accessibilityRole="header" style={styles.title}>
        代幣
      </Text>
      <View style={styles.underline} />
      {tokens.map(({ type, name, icon }, index) => {
        const hasReward = name === 'MIRELCOIN' && !!reward;
        return (
          <PressView
            key={type}
            bounce={false}
            style={[styles.row, index > 0 && styles.line]}
            onPress={() => navigation.push('TokenDetail', { type, name })}
          >
            <Image src={icon} style={styles.icon} />
            <View style={styles.texts}>
              <View style={styles.figures}>
                <Text style={styles.name}>{name}</Text>
                <Text style={styles.balance}>{getBalance(totals, name) || '0.00'}</Text>
              </View>
              {hasReward && <Text style={styles.reward}>{`邀請1名合夥人獲得當前貨幣${reward}%獎勵`}</Text>}
            </View>
          </PressView>
        );
      })}
    </View>
  );
}

export default function TokenScreen() {
  const navigation = useStackNavigation();
  const status = useFreshWallet(getCoinTotal, useCoinTotals().BalanceMIRELCOIN);
  // The page does not wait for the total in its card.
  useFreshWallet((dispatch) => getUserWalletBalance({ isAction: true, dispatch, showError: false }));

  return (
    <PageView
      statusObj={status}
      headerObj={{
        rightComponent: (
          <PressView accessibilityLabel="錢包設置" hitSlop={10} onPress={() => navigation.push('WalletSettings')}>
            <Icon name="settings" size={scalePx(44)} />
          </PressView>
        ),
      }}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <AssetCard />
        <TokenPanel />
      </ScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  page: { gap: 24, padding: 24 },
  panel: { paddingHorizontal: 28, paddingTop: 28, borderRadius: 20, backgroundColor: '$White' },
  title: { fontSize: 32, fontWeight: 'bold', color: '$BlackS' },
  underline: { width: 40, height: 6, marginTop: 10, marginBottom: 8, borderRadius: 3, backgroundColor: '$Primary' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20, minHeight: 128, paddingVertical: 20 },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '$Divider' },
  icon: { width: 72, height: 72 },
  texts: { flex: 1, gap: 8 },
  figures: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  name: { flexShrink: 0, fontSize: 30, fontWeight: '500', color: '$BlackS' },
  balance: { flex: 1, fontSize: 30, textAlign: 'right', color: '$BlackS', fontVariant: ['tabular-nums'] },
  reward: { fontSize: 22, color: '#FF8080' },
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

import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Icon, Image, PageView, PressView } from '#/components';
import { getCoinTotal, useFreshWallet } from '#/features/payment';
import { useSysConfigValue } from '#/features/sysConfig';
import { useCoinTotals } from '#/store/selectors';
import { useStackNavigation } from '#/navigation';
import { scalePx, scaleStyle } from '#/theme';
import { AssetCard } from './AssetCard';
import { getBalance, tokens } from '../tokens';

/** The list of tokens with their balances. */
function TokenPanel() {
  const navigation = useStackNavigation();
  const totals = useCoinTotals();
  const reward = useSysConfigValue('coinRecommendRewardRatio') ?? '';

  return (
    <View style={styles.panel}>
      <Text accessibilityRole="header" style={styles.title}>
        代幣
      </Text>
      <View style={styles.underline} />
      {tokens.map(({ type, name, icon }, index) => {
        const isOwn = name === 'MIRELCOIN';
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
                <Text style={styles.balance}>{getBalance(totals, name) || (isOwn ? '' : '0.00')}</Text>
              </View>
              {isOwn && <Text style={styles.reward}>{`邀請1名合夥人獲得當前貨幣${reward}%獎勵`}</Text>}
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
  balance: {
    flex: 1,
    fontSize: 30,
    textAlign: 'right',
    color: '$BlackS',
    fontVariant: ['tabular-nums'],
  },
  reward: { fontSize: 22, color: '#FF8080' },
});

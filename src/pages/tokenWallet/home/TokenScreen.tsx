import { ScrollView } from 'react-native';
import { Icon, PageView, PressView } from '#/components';
import { getCoinTotal, useFreshWallet } from '#/features/payment';
import { useCoinTotals } from '#/store/selectors';
import { useStackNavigation } from '#/navigation';
import { scalePx, scaleStyle } from '#/theme';
import { AssetCard } from './AssetCard';
import { TokenPanel } from './TokenPanel';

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

const styles = scaleStyle({ page: { gap: 24, padding: 24 } });

import { ScrollView } from 'react-native';
import { Icon, PageView, PressView, statusUntil } from '#/components';
import { getCoinTotal, useFreshWallet } from '#/features/payment';
import { useStackNavigation } from '#/navigation';
import { scalePx, scaleStyle } from '#/theme';
import { AssetCard } from './AssetCard';
import { TokenPanel } from './TokenPanel';

export default function TokenScreen() {
  const navigation = useStackNavigation();
  const isKnown = useFreshWallet(getCoinTotal);

  return (
    <PageView
      statusObj={statusUntil(isKnown)}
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

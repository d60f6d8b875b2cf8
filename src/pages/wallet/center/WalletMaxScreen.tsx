import { ScrollView, View } from 'react-native';
import { HeaderBarButton, PageView, RControl } from '#/components';
import { getCoinInfo, getCoinTotal, getUserWalletBalance, getYueBaoData, useFreshWallet } from '#/features/payment';
import { ignoreErrors } from '#/platform/ignoreError';
import { useCoinTotals, useTreasure, useWalletBalance } from '#/store/selectors';
import { type AppDispatch, useAppDispatch } from '#/store/store';
import { amountText } from '#/utils/figures/money';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { inDollars } from '../moneyText';
import { CardItem } from './CardItem';
import { centerIcons } from './icons';

const handleInit = (dispatch: AppDispatch) =>
  ignoreErrors([
    getYueBaoData(dispatch),
    getUserWalletBalance({ isAction: true, dispatch }),
    getCoinInfo(dispatch),
    getCoinTotal(dispatch),
  ]);

/** The wallet's home screen: all of the user's assets, with links to their screens. */
export default function WalletMaxScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const treasure = useTreasure();
  const coinTotal = useCoinTotals();
  const balance = useWalletBalance();
  const status = useFreshWallet(handleInit, balance.TotalAmount);

  return (
    <PageView
      statusObj={status}
      headerObj={{
        rightComponent: <HeaderBarButton text="提現記錄" onPress={() => navigation.navigate('WithdrawalRecords')} />,
      }}
    >
      <ScrollView refreshControl={<RControl refreshing={false} onRefresh={() => handleInit(dispatch)} />}>
        <View style={styles.panel}>
          <CardItem
            title="余額寶"
            icon={centerIcons.treasure}
            money={`${inDollars(treasure.YuebaoTotal)} HK$`}
            onPress={() => navigation.push('WalletBalance')}
          />
          <CardItem
            title="收益余額"
            icon={centerIcons.income}
            money={`${amountText(balance.TotalAmount)} HK$`}
            onPress={() => navigation.navigate('walletMaxDetail', { type: 1, name: '余額' })}
          />
          <CardItem
            title="我的金幣"
            icon={centerIcons.coins}
            money={amountText(balance.TotalGold)}
            onPress={() => navigation.navigate('walletMaxDetail', { type: 2, name: '金幣' })}
          />
          <CardItem
            title="我的積分"
            icon={centerIcons.points}
            money={amountText(balance.TotalIntegration)}
            onPress={() => navigation.push('WalletMaxDetailPro')}
          />
          <CardItem
            title="MIRELCOIN"
            icon={centerIcons.token}
            money={(balance.TotalMIRELCOIN || coinTotal.BalanceMIRELCOIN) ?? '--'}
            onPress={() => navigation.push('Token')}
          />
        </View>
      </ScrollView>
    </PageView>
  );
}

const styles = scaleStyle({ panel: { margin: 24, borderRadius: 20, backgroundColor: '$White', overflow: 'hidden' } });

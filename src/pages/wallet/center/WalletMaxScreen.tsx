import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { box, circle, type IconDrawing } from '#/assets/drawing';
import { HeaderBarButton, Icon, PageView, RControl } from '#/components';
import { getCoinInfo, getCoinTotal, getUserWalletBalance, getYueBaoData, useFreshWallet } from '#/features/payment';
import { useStackNavigation } from '#/navigation';
import { settleAll } from '#/platform/reportError';
import { FittingText } from '#/platform/views/FittingText';
import { useCoinTotals, useTreasure, useWalletBalance } from '#/store/selectors';
import { type AppDispatch, useAppDispatch } from '#/store/store';
import { scalePx, scaleStyle } from '#/theme';
import { amountText } from '#/utils/figures/money';
import { BALANCE, GOLD_COINS } from '../bills/assets';
import { inDollars } from '../moneyText';

interface CardItemProps {
  title: string;
  amount: string | number;
  icon: [drawing: IconDrawing, color: string];
  onPress: () => void;
}

const CardItem = ({ title, amount, icon: [drawing, color], onPress }: CardItemProps) => (
  <View style={styles.row}>
    <View style={[styles.icon, { backgroundColor: `${color}1a` }]}>
      <Icon name={drawing} size={scalePx(52)} color={color} />
    </View>
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <FittingText style={styles.amount}>{amount}</FittingText>
    </View>
    <HeaderBarButton text="查看明細" accessibilityLabel={`${title}查看明細`} style={styles.button} onPress={onPress} />
  </View>
);

const centerIcons: Record<'treasure' | 'income' | 'coins' | 'points' | 'token', CardItemProps['icon']> = {
  treasure: [{ line: box(3.5, 6, 17, 13.5, 3) + 'M3.5 10h17M12 13v3' + circle(12, 13.4, 0.8) }, '#FF7A45'],
  income: [{ line: box(3.5, 5.5, 17, 13, 3) + 'M14.5 12h6M16.8 12h.1M6.8 9h5' }, '#3D88FF'],
  coins: [{ line: circle(12, 12, 8.2) + 'M12 7.8v8.4M9.2 10.2l2.8-2.4 2.8 2.4' }, '#F5A623'],
  points: [{ line: 'M12 4l2.4 4.9 5.4.8-3.9 3.8.9 5.4-4.8-2.6-4.8 2.6.9-5.4-3.9-3.8 5.4-.8z' }, '#2FB98F'],
  token: [{ line: 'M12 3.5l7.4 4.2v8.6L12 20.5l-7.4-4.2V7.7zM8.5 15V9.5l3.5 3 3.5-3V15' }, '#7C66F5'],
};

const handleInit = (dispatch: AppDispatch) =>
  settleAll([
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
  const { BalanceMIRELCOIN } = useCoinTotals();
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
            // Always with cents, as on the screens of this asset.
            amount={`${inDollars(treasure.YuebaoTotal)} HK$`}
            onPress={() => navigation.push('WalletBalance')}
          />
          <CardItem
            title="收益余額"
            icon={centerIcons.income}
            amount={`${amountText(balance.TotalAmount)} HK$`}
            onPress={() => navigation.navigate('walletMaxDetail', { type: BALANCE, name: '余額' })}
          />
          <CardItem
            title="我的金幣"
            icon={centerIcons.coins}
            amount={amountText(balance.TotalGold)}
            onPress={() => navigation.navigate('walletMaxDetail', { type: GOLD_COINS, name: '金幣' })}
          />
          <CardItem
            title="我的積分"
            icon={centerIcons.points}
            amount={amountText(balance.TotalIntegration)}
            onPress={() => navigation.push('WalletMaxDetailPro')}
          />
          <CardItem
            title="MIRELCOIN"
            icon={centerIcons.token}
            // Without a total, or with one of 0, the token wallet's own balance is shown, unless that is 0, too.
            amount={[balance.TotalMIRELCOIN, BalanceMIRELCOIN].find(Boolean) ?? balance.TotalMIRELCOIN ?? '--'}
            onPress={() => navigation.push('Token')}
          />
        </View>
      </ScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  panel: { margin: 24, borderRadius: 20, backgroundColor: '$White', overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    padding: 28,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
  },
  icon: { width: 90, height: 90, alignItems: 'center', justifyContent: 'center', borderRadius: 45 },
  texts: { flex: 1, gap: 10 },
  title: { fontSize: 28, color: '$BlackM' },
  amount: { fontSize: 36, fontWeight: '600', color: '$BlackS' },
  button: { height: 56, borderRadius: 28 },
});

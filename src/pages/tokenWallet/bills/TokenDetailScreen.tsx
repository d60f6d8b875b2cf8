import { StyleSheet, Text, View } from 'react-native';
import { FlatList, HeaderBarButton, Image, PageView, PressView } from '#/components';
import { getCoinTotal } from '#/features/payment';
import { useInfinityList } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import type { CoinBill } from '#/net/contract/wallet';
import { getCoinBills } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { FittingText } from '#/platform/views/FittingText';
import { useCoinTotals } from '#/store/selectors';
import { saveTokenSecondItems } from '#/store/slices/walletReducer';
import { useAppDispatch } from '#/store/store';
import { scaleStyle } from '#/theme';
import { getBalance, getTypeTokenIcon, type TokenName } from '../tokens';
import { isIncome, signedAmount } from './signedAmount';

const BillRow = ({ bill, onPress }: { bill: CoinBill; onPress: () => void }) => (
  <PressView bounce={false} style={styles.bill} onPress={onPress}>
    <Text numberOfLines={2} style={styles.remark}>
      {bill.Remark || '-'}
    </Text>
    <View style={styles.figures}>
      <FittingText style={[styles.amount, isIncome(bill) && styles.income]}>{signedAmount(bill)}</FittingText>
      <Text numberOfLines={1} style={styles.time}>
        {bill.CreatedAt}
      </Text>
    </View>
  </PressView>
);

function TokenHeader({ type, name }: { type: number; name: TokenName }) {
  const balance = getBalance(useCoinTotals(), name);
  return (
    <View style={styles.header}>
      <View style={styles.token}>
        <Image src={getTypeTokenIcon(type)} style={styles.icon} />
        <Text style={styles.name}>{name}</Text>
      </View>
      <View style={styles.row}>
        <Text style={styles.label}>資產余額</Text>
        <Text style={styles.balance}>{balance === undefined ? '--' : balance || '0'}</Text>
      </View>
    </View>
  );
}

/** The balance and transactions of one token. */
export default function TokenDetailScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const { type, name } = useParams('TokenDetail');
  const bills = useInfinityList(
    async ({ query: { pageNo, pageSize } }) => {
      // Reloading the first page of transactions also reloads the balance, so that the two match.
      if (pageNo === 1) getCoinTotal(dispatch).catch(reportError);
      const body = { CoinType: name, Limit: pageSize, Offset: pageNo };
      const { Data, TotalCount } = expectSuccess(await getCoinBills({ body }));
      return { rows: Data, total: TotalCount };
    },
    { key: name, keyOf: ({ ID }) => ID },
  );

  function handleGoToDetail(bill: CoinBill) {
    dispatch(saveTokenSecondItems(bill));
    navigation.navigate('TokenSecondDetail');
  }

  return (
    <PageView isWhite headerObj={{ rightComponent: <HeaderBarButton text="刷新" onPress={bills.refresh} /> }}>
      <FlatList
        {...bills.listProps}
        keepsPlace
        // Web pages pass `type` as a string.
        ListHeaderComponent={<TokenHeader type={Number(type)} name={name} />}
        endsWhenEmpty
        renderItem={({ item }) => <BillRow bill={item} onPress={() => handleGoToDetail(item)} />}
      />
    </PageView>
  );
}

const styles = scaleStyle({
  header: { gap: 28, padding: 28, borderBottomWidth: 16, borderBottomColor: '$PageBg' },
  token: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  icon: { width: 64, height: 64 },
  name: { fontSize: 32, fontWeight: '600', color: '$BlackS' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  label: { flexShrink: 0, fontSize: 28, color: '$BlackM' },
  balance: { flex: 1, fontSize: 44, fontWeight: '600', textAlign: 'right', color: '$BlackS' },
  bill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    marginHorizontal: 28,
    paddingVertical: 24,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
  },
  remark: { flex: 1, fontSize: 28, color: '$BlackS' },
  figures: { maxWidth: '70%', alignItems: 'flex-end', gap: 8 },
  amount: { fontSize: 30, fontWeight: '500', color: '#298ADD', fontVariant: ['tabular-nums'] },
  income: { color: '#FF5B51' },
  time: { fontSize: 22, color: '$BlackL' },
});

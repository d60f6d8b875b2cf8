import { Text, View } from 'react-native';
import { FlatList, HeaderBarButton, Image, PageView } from '#/components';
import { getCoinTotal } from '#/features/payment';
import { getCoinBills } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { saveTokenSecondItems } from '#/store/slices/walletReducer';
import { useAppDispatch } from '#/store/store';
import type { CoinBill } from '#/net/contract/wallet';
import { useCoinTotals } from '#/store/selectors';
import { useInfinityList } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { getBalance, getTypeTokenIcon, type TokenName } from '../tokens';
import { BillRow } from './BillRow';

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
});

import { FlatList, HeaderBarButton, PageView } from '#/components';
import { getCoinTotal } from '#/features/payment';
import { getCoinBills } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { ignoreError } from '#/platform/ignoreError';
import { saveTokenSecondItems } from '#/store/slices/walletReducer';
import { useAppDispatch } from '#/store/store';
import type { CoinBill } from '#/net/contract/wallet';
import { useInfinityList } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { BillRow } from './BillRow';
import { TokenHeader } from './TokenHeader';

/** The balance and transactions of one token. */
export default function TokenDetailScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const { type, name } = useParams('TokenDetail');
  const bills = useInfinityList(
    async ({ query: { pageNo, pageSize } }) => {
      // Reloading the first page of transactions also reloads the balance, so that the two match.
      if (pageNo === 1) getCoinTotal(dispatch).catch(ignoreError);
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

import { BillPanel, ListAccountDetail, PageView } from '#/components';
import { useInfinityList } from '#/loading';
import { getOrlvaneWithdraw } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { WithdrawalItem } from './WithdrawalItem';

export default function OrlvaneWithdrawRecordScreen() {
  const withdrawals = useInfinityList(
    async ({ query: { pageNo, pageSize } }) =>
      expectSuccess(await getOrlvaneWithdraw({ body: { Offset: pageNo, Limit: pageSize } })).List,
    // The service sends these records without IDs.
    { keyOf: () => undefined },
  );
  return (
    <PageView>
      <BillPanel>
        <ListAccountDetail {...withdrawals.listProps} renderItem={({ item }) => <WithdrawalItem withdrawal={item} />} />
      </BillPanel>
    </PageView>
  );
}

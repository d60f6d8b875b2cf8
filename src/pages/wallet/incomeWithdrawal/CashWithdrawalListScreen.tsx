import { BillPanel, ListAccountDetail, PageView } from '#/components';
import { useInfinityList } from '#/loading';
import { getWithdrawList } from '#/net/endpoints/orders';
import { amountText } from '#/utils/figures/money';
import { ALL_STATES, WithdrawalRow } from './WithdrawalRow';

export default function CashWithdrawalListScreen() {
  const withdrawals = useInfinityList(
    async ({ query }) => (await getWithdrawList({ query: { ...query, status: ALL_STATES } })).data,
    // The shop service sends withdrawals without IDs.
    { keyOf: () => undefined },
  );
  return (
    <PageView>
      <BillPanel>
        <ListAccountDetail
          {...withdrawals.listProps}
          renderItem={({ item }) => <WithdrawalRow {...item} amount={amountText(item.deductAmount)} />}
        />
      </BillPanel>
    </PageView>
  );
}

import { BillPanel, ListAccountDetail, PageView } from '#/components';
import { useInfinityList } from '#/loading';
import { getWithdrawList } from '#/net/endpoints/orders';
import { amountText } from '#/utils/figures/money';
import type { RecordState } from '../components/RecordItem';
import { FAILED, WithdrawalRow } from './WithdrawalRow';

const ALL = -1;

/** The states by number. `LiveIncomeScreen` reads the same records with other numbers. */
const states: Partial<Record<number, RecordState>> = {
  [-2]: { text: '已退款' },
  [-1]: FAILED,
  0: { text: '待處理' },
  1: { text: '提現成功' },
};

export default function CashWithdrawalListScreen() {
  const withdrawals = useInfinityList(
    async ({ query }) => (await getWithdrawList({ query: { ...query, status: ALL } })).data,
    { keyOf: () => undefined },
  );
  return (
    <PageView>
      <BillPanel>
        <ListAccountDetail
          {...withdrawals.listProps}
          renderItem={({ item: { status, deductAmount, ...withdrawal } }) => (
            <WithdrawalRow {...withdrawal} amount={amountText(deductAmount)} state={states[status]} />
          )}
        />
      </BillPanel>
    </PageView>
  );
}

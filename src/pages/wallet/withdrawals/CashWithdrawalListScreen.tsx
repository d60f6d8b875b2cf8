import { FlatListPro, PageView } from '#/components';
import { getWithdrawList } from '#/net/endpoints/orders';
import { handleMoneyConversion } from '#/utils/figures/money';
import { type StatusLabel, WithdrawalRow } from './WithdrawalRow';

const ALL = -1;

/** The live-income page calls some of these by other numbers. */
const labels: Partial<Record<number, StatusLabel>> = {
  [-2]: { text: '已退款' },
  [-1]: { text: '提現失敗', isFailure: true },
  0: { text: '待處理' },
  1: { text: '提現成功' },
};

export default function CashWithdrawalListScreen() {
  return (
    <PageView title="提現記錄">
      <FlatListPro
        keyOf={() => undefined}
        fetchRequest={async ({ query }) => (await getWithdrawList({ query: { ...query, status: ALL } })).data}
        renderItem={({ item: { status, deductAmount, ...withdrawal } }) => (
          <WithdrawalRow
            {...withdrawal}
            amount={String(handleMoneyConversion({ value: deductAmount }))}
            status={labels[status]}
          />
        )}
      />
    </PageView>
  );
}

import { FlatList } from '#/components';
import { getWithdrawList } from '#/net/endpoints/orders';
import { handleMoneyConversion } from '#/utils/figures/money';
import { parseObj } from '#/utils/text/json';
import { type StatusLabel, WithdrawalRow } from '../withdrawals/WithdrawalRow';
import { useFollowedList } from './useFollowedList';

const ALL = -1;

/** The list of all withdrawals calls some of these by other numbers. */
const labels: Partial<Record<number, StatusLabel>> = {
  0: { text: '待處理' },
  1: { text: '提現成功' },
  2: { text: '提現失敗', isFailure: true },
};

/** An anchor's applications, which come all at once. */
export const WithdrawList = ({ frozen }: { frozen: number | undefined }) => (
  <FlatList
    {...useFollowedList(frozen, async () => ({
      rows: (await getWithdrawList({ query: { status: ALL } })).data,
      isEnd: true,
    }))}
    renderItem={({ item: { status, money, data, createdAt } }) => {
      const { bankName, cardId } = parseObj(data) as { bankName?: string; cardId?: string };
      return (
        <WithdrawalRow
          bankName={bankName || '中國銀行'}
          cardId={cardId}
          amount={`${handleMoneyConversion({ value: money })}元`}
          createdAt={createdAt}
          status={labels[status]}
        />
      );
    }}
  />
);

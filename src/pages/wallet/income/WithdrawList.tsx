import { ListAccountDetail } from '#/components';
import { getWithdrawList } from '#/net/endpoints/orders';
import { handleMoneyConversion } from '#/utils/figures/money';
import { parseObj } from '#/utils/text/json';
import type { RecordState } from '../components/RecordItem';
import { FAILED, WithdrawalRow } from '../incomeWithdrawal/WithdrawalRow';
import { useFollowedList } from './useFollowedList';

const ALL = -1;

/** The status numbers of an anchor's withdrawals. The list of all withdrawals uses different numbers. */
const states: Partial<Record<number, RecordState>> = {
  0: { text: '待處理' },
  1: { text: '提現成功' },
  2: FAILED,
};

/** An anchor's withdrawals, which the service sends without paging. */
export const WithdrawList = ({ frozen }: { frozen: number | undefined }) => (
  <ListAccountDetail
    {...useFollowedList(frozen, async () => ({
      rows: (await getWithdrawList({ query: { status: ALL } })).data,
      isEnd: true,
    }))}
    renderItem={({ item: { status, money, data, createdAt } }) => {
      const { bankName, cardId } = parseObj(data) as { bankName?: string; cardId?: string | number };
      return (
        <WithdrawalRow
          bankName={bankName || '中國銀行'}
          cardId={cardId}
          amount={`${handleMoneyConversion({ value: money })}元`}
          createdAt={createdAt}
          state={states[status]}
        />
      );
    }}
  />
);

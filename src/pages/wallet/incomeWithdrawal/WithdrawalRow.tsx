import type { LiveWithdrawRecord } from '#/net/contract/orders';
import { tailOf } from '#/utils/figures/bankCard';
import { formatDate } from '#/utils/time/dates';
import { RecordItem, type RecordState } from '../components/RecordItem';

interface WithdrawalRowProps extends Partial<Pick<LiveWithdrawRecord, 'bankName' | 'cardId' | 'createdAt'>> {
  amount: string;
  status: number;
}

const FAILED: RecordState = { text: '提現失敗', color: '#EC6A60' };

/** The `status` that requests all withdrawals, although failed ones have it, too. */
export const ALL_STATES = -1;

const states: Partial<Record<number, RecordState>> = {
  [-2]: { text: '已退款' },
  [-1]: FAILED,
  0: { text: '待處理' },
  1: { text: '提現成功' },
  2: FAILED,
};

/** A withdrawal of live income. */
export const WithdrawalRow = ({ bankName = '', cardId, amount, createdAt, status }: WithdrawalRowProps) => (
  <RecordItem
    title={`提現-到 ${bankName}\u00a0${tailOf(cardId)}`}
    amount={amount}
    time={formatDate(createdAt, 'YYYY.MM.DD HH:mm:ss')}
    state={states[status]}
  />
);

import type { LiveWithdrawRecord } from '#/net/contract/orders';
import { tailOf } from '#/utils/figures/bankCard';
import { formatDate } from '#/utils/time/dates';
import { RecordItem, type RecordState } from '../components/RecordItem';

interface WithdrawalRowProps extends Partial<Pick<LiveWithdrawRecord, 'bankName' | 'cardId' | 'createdAt'>> {
  amount: string;
  state: RecordState | undefined;
}

export const FAILED: RecordState = { text: '提現失敗', color: '#EC6A60' };

/** A withdrawal of live income. */
export const WithdrawalRow = ({ bankName = '', cardId, amount, createdAt, state }: WithdrawalRowProps) => (
  <RecordItem
    title={`提現-到 ${bankName}\u00a0${tailOf(cardId)}`}
    amount={amount}
    time={formatDate(createdAt, 'YYYY.MM.DD HH:mm:ss')}
    state={state}
  />
);

import { BillItem } from '#/components';
import type { DeductionRecord } from '#/net/contract/shop';
import { dict } from '#/utils/dict';
import { calcPrice } from '#/utils/figures/money';
import { formatDate } from '#/utils/time/dates';
import { LEDGER_COLORS, LEDGER_TIME } from './look';

const signOf = (change: number) => (change > 0 ? '+' : change < 0 ? '-' : '');

export const ListItem = ({ item: { type, change, amount, createdAt } }: { item: DeductionRecord }) => (
  <BillItem
    title={dict.deductionDetailType[type] ?? '其他'}
    time={formatDate(createdAt, LEDGER_TIME)}
    colors={LEDGER_COLORS}
    amount={`${signOf(change)}HK$${calcPrice(amount)}`}
  />
);

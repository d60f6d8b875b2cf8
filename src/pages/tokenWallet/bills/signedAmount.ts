import type { CoinBill } from '#/net/contract/wallet';

export const isIncome = ({ Type }: Partial<CoinBill>) => Type === 1;

/** The amount with a plus or minus sign, otherwise exactly as the service sent it. */
export const signedAmount = (bill: Partial<CoinBill>) => `${isIncome(bill) ? '+' : '-'}${bill.Amount || '0'}`;

import type { CoinBill } from '#/net/contract/wallet';

export const isIncome = ({ Type }: Partial<CoinBill>) => Type === 1;

/** The amount as the service wrote it, behind its sign. */
export const signedAmount = (bill: Partial<CoinBill>) => `${isIncome(bill) ? '+' : '-'}${bill.Amount || '0'}`;

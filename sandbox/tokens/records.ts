import type { CoinBill } from '#/net/contract/wallet';

export type Token = CoinBill['CoinType'];

/** The minimum and the fee of a transfer, by token. */
export const transferLimits = {
  WithdrawMin: { BNB: '0.01', USDT: '10', MIRELCOIN: '50' },
  WithdrawFee: { BNB: '0.0005', USDT: '1', MIRELCOIN: '2' },
};

import type { CoinBill } from '#/net/contract/wallet';

export type Token = CoinBill['CoinType'];

/** The smallest transfer of each token, and what the chain keeps of it. */
export const transferLimits = {
  WithdrawMin: { BNB: '0.01', USDT: '10', MIRELCOIN: '50' },
  WithdrawFee: { BNB: '0.0005', USDT: '1', MIRELCOIN: '2' },
};

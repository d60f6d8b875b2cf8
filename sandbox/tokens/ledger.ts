import { BigNumber } from 'bignumber.js';
import type { CoinBill } from '#/net/contract/wallet';
import { nextID, refuse, timeText } from '../service';
import type { User } from '../world';
import type { Token } from './records';

/** A user's wallet address for receiving tokens. */
export const addressOf = ({ info }: User) =>
  `0x${info.ID.toString(16).padStart(8, '0')}5d3f9a7c21e84b60c1a2f7d9e3b80f46`;

type Movement = { token: Token; amount: BigNumber.Value; at: number } & Partial<CoinBill>;

/** Changes a token balance and records the transaction; expenses are negative. */
export function moveTokens({ wallet }: User, { token, amount, at, ...facts }: Movement) {
  const change = new BigNumber(amount);
  const balance = change.plus(wallet.coins[token]);
  if (balance.isNegative()) refuse(3001, '餘額不足');
  wallet.coins[token] = balance.toFixed();
  wallet.totals.TotalMIRELCOIN = Number(wallet.coins.MIRELCOIN);
  wallet.coinBills.unshift({
    ID: nextID(wallet.coinBills),
    Type: change.isPositive() ? 1 : 2,
    Amount: change.abs().toFixed(),
    CoinType: token,
    CreatedAt: timeText(at),
    From: '',
    To: '',
    NetworkFee: '',
    Gas: '',
    Remark: '',
    ...facts,
  });
}

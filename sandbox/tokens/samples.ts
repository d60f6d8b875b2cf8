import { DAY } from '../durations';
import { random } from '../random';
import type { User } from '../world';
import { addressOf, moveTokens } from './ledger';
import type { Token } from './records';

/** The address of a wallet that belongs to none of the users. */
export const STRANGER = '0x71c7656ec7ab88b098defb751b7401b5f6d8976f';

/** The amounts of the sample transactions by token, oldest first. */
const MOVED: [Token, amounts: string[]][] = [
  ['BNB', ['0.5', '-0.071384629708154938']],
  ['USDT', ['150', '50', '-71.5']],
  ['MIRELCOIN', ['200', '-60']],
];
const REWARDS = ['邀請獎勵', '任務獎勵', '節點獎勵'];
const REWARD_DAYS = 22;

/** Fills the sample login's token balances and transactions. */
export function fillTokenWallet(user: User, now: number) {
  const own = addressOf(user);
  for (const [token, amounts] of MOVED) {
    amounts.forEach((amount, index) => {
      const isIncome = !amount.startsWith('-');
      const at = now - (40 - index * 6) * DAY;
      const ends = isIncome ? { From: STRANGER, To: own, Remark: '充值' } : { From: own, To: STRANGER, Remark: '轉賬' };
      moveTokens(user, { token, amount, at, ...ends, NetworkFee: '0.0005', Gas: '0.000105' });
    });
  }
  for (let days = REWARD_DAYS; days > 0; days -= 1) {
    const { int } = random(days);
    const Remark = REWARDS[days % REWARDS.length];
    const at = now - days * DAY - int(0, DAY / 3);
    moveTokens(user, { token: 'MIRELCOIN', amount: int(4, 36) / 2, at, To: own, Remark });
  }
}

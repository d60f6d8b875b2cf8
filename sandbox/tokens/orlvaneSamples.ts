import { DAY, HOUR } from '../durations';
import { random } from '../random';
import type { User } from '../world';
import { UNITS } from './orlvane';
import { STRANGER } from './samples';

const TRANSFERRED = 4;
const REWARDS = ['瀏覽獎勵', '分享獎勵', '評論獎勵', '瀏覽獎勵', '創作獎勵'];

/** Fills the sample login's transactions of points and of Orlvane coins, and the withdrawals of coins. */
export function fillOrlvane({ info, wallet }: User, now: number) {
  const timeOf = (age: number) => Math.floor((now - age) / 1000);

  wallet.integrals = Array.from({ length: 34 }, (_, index) => {
    const isExchange = index % 4 === 3;
    return {
      Describe: isExchange ? '兌換Orlvane' : REWARDS[index % REWARDS.length]!,
      Type: isExchange ? 2 : 1,
      Amount: random(index).int(1, 12) * (isExchange ? 10 : 5),
      CreateAt: timeOf(HOUR / 2 + index * 7 * HOUR),
    };
  });
  wallet.orlvanes = Array.from({ length: 23 }, (_, index) => ({
    ...(index % 8 === 6 ? { Describe: '提幣', Type: 2 } : { Describe: '積分兌換', Type: 1 }),
    Amount: random(index).int(120, 980) * (UNITS / 1000),
    CreateAt: timeOf(HOUR / 4 + index * DAY),
  }));
  wallet.orlvaneWithdrawals = [1, 2, TRANSFERRED, 3, TRANSFERRED].map((Status, index) => ({
    Status,
    Address: index % 2 ? STRANGER : (info.OrlvaneAddress ?? STRANGER),
    Amount: (10 + index * 2.5) * UNITS,
    Fee: UNITS / 2,
    Describe: '提幣',
    CreateAt: timeOf((index * 9 + 0.3) * DAY),
    TransferAt: Status === TRANSFERRED ? timeOf((index * 9 - 1) * DAY) : 0,
  }));
}

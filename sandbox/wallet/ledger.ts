import type { Asset } from '../account/people';
import { nextID, refuse, timeText } from '../service';
import type { User, World } from '../world';

export interface Movement {
  asset: Asset;
  /** The amount in hundredths; expenses are negative. */
  amount: number;
  kind: string;
  remark: string;
}

/** Changes a wallet balance and records the transaction. */
export function book(world: World, { wallet }: User, { asset, amount, kind, remark }: Movement) {
  const { totals, bills } = wallet;
  if (totals[`Total${asset}`] + amount < 0) refuse(3001, asset === 'Honey' ? '金幣餘額不足' : '餘額不足');
  totals[`Total${asset}`] += amount;
  // Two names for the same gold coins.
  totals.TotalGold = totals.TotalHoney;
  const at = world.now();
  bills.unshift({
    ID: nextID(bills),
    Remark: remark,
    Type: amount > 0 ? 1 : -1,
    Amount: Math.abs(amount),
    CreatedAt: timeText(at),
    asset,
    kind,
    at,
  });
}

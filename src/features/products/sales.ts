import { BigNumber } from 'bignumber.js';
import type { Sitem } from '#/net/contract/mall';

/** Sales figures for the progress bar of a limited offer. */
export function salesOf({ showNumSales, allStock }: Pick<Sitem, 'showNumSales' | 'allStock'>) {
  const sold = Number(showNumSales) || 0;
  const limit = sold + (Number(allStock) || 0);
  const ratio = limit > 0 ? BigNumber.min(new BigNumber(sold).div(limit), 1) : new BigNumber(0);
  // The shop adds 50 percentage points to shares of up to one half.
  const rate = ratio.gt(0.5) ? ratio : ratio.plus(0.5);
  return {
    sold,
    limit,
    rate: rate.toNumber(),
    // Rounded to tenths of a percent, and then down to whole ones, so that 99.96 % counts as 100.
    percent: rate.dp(3, BigNumber.ROUND_HALF_UP).dp(2, BigNumber.ROUND_DOWN).times(100).toNumber(),
  };
}

export const followersText = (count: number) =>
  count >= 1000 ? `${new BigNumber(count).div(1e4).toFixed(1, BigNumber.ROUND_HALF_UP)}萬` : String(count);

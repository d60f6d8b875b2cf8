import type { HoneyRechargeConfig } from '#/net/contract/wallet';
import { multiply, toCents } from '#/utils/figures/money';

/** What is to be bought: one of the service's tiers or an amount of the user's own. */
export interface CoinOrder {
  tier?: HoneyRechargeConfig;
  /** As typed, in 元. */
  amount: string;
}

export const EMPTY_ORDER: CoinOrder = { amount: '' };

const COINS_PER_YUAN = 10;

export const coinsFor = (amount: string) => multiply(amount, COINS_PER_YUAN);

export const withTier = (tier: HoneyRechargeConfig): CoinOrder => ({ tier, amount: '' });

/** An amount takes the place of the tier, unless it is worth nothing. */
export const withAmount = ({ tier }: CoinOrder, amount: string): CoinOrder => ({
  tier: toCents(amount) ? undefined : tier,
  amount,
});

/** How the service hears of it; undefined while nothing is chosen. */
export function toPurchase({ tier, amount }: CoinOrder) {
  const HoneyPrice = toCents(amount);
  if (HoneyPrice) return { HoneyPrice };
  return tier && { HoneyRechargeConfigID: tier.ID };
}

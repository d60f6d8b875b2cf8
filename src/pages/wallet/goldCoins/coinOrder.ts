import type { HoneyRechargeConfig } from '#/net/contract/wallet';
import { multiply, toCents } from '#/utils/figures/money';

/** A purchase of gold coins: either one of the fixed price tiers, or any amount of money. */
export interface CoinOrder {
  tier?: HoneyRechargeConfig;
  /** The amount as entered, in yuan. */
  amount: string;
}

export const EMPTY_ORDER: CoinOrder = { amount: '' };

const COINS_PER_YUAN = 10;

export const coinsFor = (amount: string) => multiply(amount, COINS_PER_YUAN);

export const withTier = (tier: HoneyRechargeConfig): CoinOrder => ({ tier, amount: '' });

/** Enters an amount, which deselects the tier unless the amount is zero. */
export const withAmount = ({ tier }: CoinOrder, amount: string): CoinOrder => ({
  tier: toCents(amount) ? undefined : tier,
  amount,
});

/** Converts the purchase to the request; undefined while nothing is selected. */
export function toPurchase({ tier, amount }: CoinOrder) {
  const HoneyPrice = toCents(amount);
  if (HoneyPrice) return { HoneyPrice };
  return tier && { HoneyRechargeConfigID: tier.ID };
}

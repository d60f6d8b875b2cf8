import { BigNumber } from 'bignumber.js';
import type { ProductAward } from '#/net/contract/mall';
import { isLianSuoShopOwner, isPartner, isShopOwner } from '#/utils/figures/shopLevel';

type Award = ProductAward | undefined;

const amountOf = (value: number | undefined) => new BigNumber(Number(value) || 0);

/** Shop owners of level 21 get the rewards of level 22. */
const rowOf = (level: number) => (level === 21 ? 22 : level);

/** The reward for everybody, or for a shop level. Without a base value, or a table, the product has no such reward. */
function reward(award: Award, field: 'returnPollen' | 'returnMoney', limitLevel?: number) {
  const base = award?.[0]?.[field];
  const table = award?.[1] ?? {};
  if (base == null || Number.isNaN(Number(base)) || Object.keys(table).length === 0) return amountOf(0);
  return amountOf(limitLevel === undefined ? base : table[rowOf(limitLevel)]?.[field]);
}

// Rewards are rounded down, so that the app never promises too much.

/** Discount on a later order, in dollars. */
export const calcDeduction = (award: Award) =>
  amountOf(award?.[0]?.returnDeduction).div(100).dp(2, BigNumber.ROUND_FLOOR).toNumber();

/** The reward in coins for everybody, or for a shop level. */
export const calcPollen = (award: Award, limitLevel?: number) =>
  reward(award, 'returnPollen', limitLevel).toFixed(0, BigNumber.ROUND_FLOOR);

/** The commission in dollars for everybody, or for a shop level. */
export const calcMoney = (award: Award, limitLevel?: number) =>
  reward(award, 'returnMoney', limitLevel).div(100).toFixed(2, BigNumber.ROUND_FLOOR);

/** Text with a shop owner's earnings for promoting a product; undefined for other users and without earnings. */
export function earningsText(award: Award, level: number) {
  const amount = calcMoney(award, level);
  if (!isShopOwner(level) || Number(amount) === 0) return undefined;
  const role = isLianSuoShopOwner(level) ? '金牌店长' : isPartner(level) ? '合伙人' : '店长';
  return `${role}推广预估可赚HK$${amount}`;
}

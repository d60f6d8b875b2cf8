import type { BeeLevel } from '#/net/contract/tasks';
import { decimalToFraction } from '#/utils/figures/counts';
import { multiply, subtract, toCents } from '#/utils/figures/money';

export const LEAST_POINTS = 200;

/** The error that prevents an exchange, if any; `available` is in hundredths of a point. */
export function faultOf(points: string, available: number) {
  const cents = toCents(points);
  if (cents < LEAST_POINTS * 100) return `最低兌換不能低於${LEAST_POINTS}積分`;
  if (cents > available) return '兌換數量大於可用積分';
  return undefined;
}

/** The MIRELCOIN per point after the fee, which depends on the user's partner level. */
export function getCurrentRatio(level: Partial<BeeLevel> | undefined) {
  if (!level) return undefined;
  const feePercent = Number(level.IntegralExchangeRatio ?? 0);
  const value = multiply(subtract(100, feePercent), 0.01);
  return { ratio: decimalToFraction(value), value };
}

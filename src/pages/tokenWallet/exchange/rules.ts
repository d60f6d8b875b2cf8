import type { BeeLevel } from '#/net/contract/tasks';
import { decimalToFraction } from '#/utils/figures/counts';
import { multiply, subtract, toCents, toWholeCents } from '#/utils/figures/money';

/** The minimum exchange, in hundredths of a point. */
const LEAST = 200_00;

/** The error that prevents an exchange, if any; `available` is in hundredths of a point. */
export function faultOf(points: string, available: number) {
  if (toWholeCents(points) < LEAST) return '最低兌換不能低於200積分';
  if (toCents(points) > available) return '兌換數量大於可用積分';
  return undefined;
}

/** The MIRELCOIN per point after the fee, which depends on the user's partner level. */
export function getCurrentRatio(level: Partial<BeeLevel> | undefined) {
  if (!level) return undefined;
  const value = multiply(subtract(100, Number(level.IntegralExchangeRatio ?? 0)), 0.01);
  return { ratio: decimalToFraction(value), value };
}

import type { BeeLevel } from '#/net/contract/tasks';
import { decimalToFraction } from '#/utils/figures/counts';
import { toCents, toWholeCents } from '#/utils/figures/money';

/** Hundredths of a point. */
const LEAST = 200_00;

/** What speaks against an exchange; `available` counts hundredths of a point. */
export function faultOf(points: string, available: number) {
  if (toWholeCents(points) < LEAST) return '最低兌換不能低於200積分';
  if (toCents(points) > available) return '兌換數量大於可用積分';
  return undefined;
}

/** How many MIRELCOIN a point brings at a partner level, which keeps some of the points back. */
export function getCurrentRatio(level: Partial<BeeLevel> | undefined) {
  if (!level) return undefined;
  const value = (100 - Number(level.IntegralExchangeRatio ?? 0)) / 100;
  return { ratio: decimalToFraction(value), value };
}

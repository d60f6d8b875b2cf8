import { BigNumber } from 'bignumber.js';
import type { SysConfigEntry } from '#/net/contract/system';
import { ORLVANE_UNIT } from '#/utils/constants';
import { plainDecimal } from '#/utils/figures/money';
import { parseArray, textOf } from '#/utils/text/json';

/** Amounts come as whole numbers of a tiny unit; they are written out without an exponent. */
export const inOrlvane = (units: number | string | undefined) =>
  new BigNumber(plainDecimal(units)).times(ORLVANE_UNIT).toFixed();

/** Of two entries with one key the later one holds. */
export function withdrawalTerms(sysConfig: readonly SysConfigEntry[] | '') {
  const values = new Map((sysConfig || []).map(({ Key, Value }) => [Key, Value]));
  return {
    network: textOf(parseArray(values.get('orlvaneWithdrawNetwork'))[0]),
    fee: inOrlvane(values.get('orlvaneWithdrawFee')),
    least: inOrlvane(values.get('orlvaneLeastWithdraw')),
  };
}

/** The number that a text begins with. */
const numberIn = (text: string) => /^\s*(-?(?:\d+\.?\d*|\.\d+))/.exec(text)?.[1];

/** What the field shows after it was typed in: never more than there is. */
export const limitTo = (available: string, text: string) =>
  new BigNumber(numberIn(text) ?? 0).isGreaterThan(available) ? available : text;

/** What would arrive of an amount; nothing as long as none is entered. */
export function arriving(text: string, fee: string) {
  const amount = numberIn(text);
  return amount === undefined ? '0' : new BigNumber(amount).minus(fee).toFixed();
}

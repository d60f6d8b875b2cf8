import { BigNumber } from 'bignumber.js';
import type { SysConfigEntry } from '#/net/contract/system';
import { plainDecimal } from '#/utils/figures/money';
import { parseArray, textOf } from '#/utils/text/json';

/** The smallest unit of Orlvane coins; amounts are sent as whole numbers of it. */
const ORLVANE_UNIT = 1e-12;

/** Converts the service's amount to a decimal without an exponent. */
export const inOrlvane = (units: number | string | undefined) =>
  new BigNumber(plainDecimal(units)).times(ORLVANE_UNIT).toFixed();

/** The network, fee and minimum of a withdrawal. If the settings contain a key twice, the later value counts. */
export function withdrawalTerms(sysConfig: readonly SysConfigEntry[] | '') {
  const values = new Map((sysConfig || []).map(({ Key, Value }) => [Key, Value]));
  return {
    network: textOf(parseArray(values.get('orlvaneWithdrawNetwork'))[0]),
    fee: inOrlvane(values.get('orlvaneWithdrawFee')),
    least: inOrlvane(values.get('orlvaneLeastWithdraw')),
  };
}

/** The number at the beginning of a text, if any. */
const numberIn = (text: string) => /^\s*(-?(?:\d+\.?\d*|\.\d+))/.exec(text)?.[1];

/** Limits the entered amount to the available balance. */
export const limitTo = (available: string, text: string) =>
  new BigNumber(numberIn(text) ?? 0).isGreaterThan(available) ? available : text;

/** The entered amount less the fee; "0" while nothing is entered. */
export function afterFee(text: string, fee: string) {
  const amount = numberIn(text);
  return amount === undefined ? '0' : new BigNumber(amount).minus(fee).toFixed();
}

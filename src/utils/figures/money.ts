import { BigNumber } from 'bignumber.js';
import { parseObj } from '../text/json';

// Amounts travel as whole hundredths; halves round away from zero.
const units = (hundredths: number | string) => new BigNumber(hundredths).div(100);

/** The amount in its shortest form, or with exactly that many decimals when `fixed`. Zero keeps its decimals. */
export function calcPrice(hundredths: number | string | undefined, decimals = 2, fixed = false) {
  if (!hundredths) return (0).toFixed(decimals);
  const amount = units(hundredths).dp(decimals, BigNumber.ROUND_HALF_UP);
  return fixed ? amount.toFixed(decimals) : amount.toFixed();
}

export const calcHoneyData = (hundredths: number | string | undefined) =>
  hundredths ? units(hundredths).toNumber() : 0;

interface Conversion {
  /** Hundredths. */
  value: number | string;
  digit?: number;
}

/** The amount as a number, or as a text that keeps its decimals when `retain`. */
export function handleMoneyConversion(options: Conversion & { retain: true }): string;
export function handleMoneyConversion(options: Conversion & { retain?: false }): number;
export function handleMoneyConversion({ value, digit = 2, retain }: Conversion & { retain?: boolean }) {
  const text = units(value || 0).toFixed(digit, BigNumber.ROUND_HALF_UP);
  return retain ? text : Number(text);
}

const PLAIN_DECIMAL = /^(\d+\.?\d*|\.\d+)$/;
const DECIMAL = /^-?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;

export const isPlainDecimal = (text: string) => PLAIN_DECIMAL.test(text);

/** The product in exact decimals; 0 when the text is no amount. */
export const multiply = (amount: string, factor: number) =>
  isPlainDecimal(amount) ? new BigNumber(amount).times(factor).toNumber() : 0;

/** The same amount without exponent and trailing zeros, however many decimals it has; '0' when it is none. */
export const plainDecimal = (amount: number | string = '') =>
  DECIMAL.test(String(amount)) ? new BigNumber(amount).toFixed() : '0';

/** The difference in exact decimals, written out without an exponent. */
export const subtract = (amount: number | string, other: number | string) =>
  new BigNumber(amount).minus(other).toFixed();

/** What somebody typed, in cents. */
export const toCents = (amount: string) => multiply(amount, 100);
/** The same, without fractions of a cent. */
export const toWholeCents = (amount: string) => Math.round(toCents(amount));

type Amounts = Record<string, number | string>;

/** The least amount and the fee of withdrawing a currency, from the system configuration's `walletConfig`. */
export function getCurrencyItem({ config, currency }: { config: string | undefined; currency: string }) {
  const amounts = (name: string) => {
    const table = parseObj(config, name) as Amounts | undefined;
    return currency && table && Object.keys(table).length ? table[currency] : '0';
  };
  return { min: amounts('WithdrawMin'), fee: amounts('WithdrawFee') };
}

import { BigNumber } from 'bignumber.js';
import { parseObj } from '../text/json';

// Services send amounts in hundredths.
const units = (hundredths: number | string) => new BigNumber(hundredths).div(100);

/**
 * Formats an amount given in hundredths: without trailing zeros, or with exactly `decimals` places when `fixed`. The
 * number 0 always keeps its decimals, and so does a missing amount. Halves are rounded away from zero.
 */
export function calcPrice(hundredths: number | string | undefined, decimals = 2, fixed = false) {
  if (!hundredths) return (0).toFixed(decimals);
  const amount = units(hundredths).dp(decimals, BigNumber.ROUND_HALF_UP);
  return fixed ? amount.toFixed(decimals) : amount.toFixed();
}

export const calcHoneyData = (hundredths: number | string | undefined) =>
  hundredths ? units(hundredths).toNumber() : 0;

interface Conversion {
  /** The amount in hundredths. */
  value: number | string;
  digit?: number;
}

/** Converts hundredths to an amount: a number, or with `retain` a text that keeps its decimals. */
export function handleMoneyConversion(options: Conversion & { retain: true }): string;
export function handleMoneyConversion(options: Conversion & { retain?: false }): number;
export function handleMoneyConversion({ value, digit = 2, retain }: Conversion & { retain?: boolean }) {
  const text = units(value || 0).toFixed(digit, BigNumber.ROUND_HALF_UP);
  return retain ? text : Number(text);
}

/** Writes an amount given in hundredths; "--" while it is unknown. */
export const amountText = (hundredths: number | undefined) =>
  hundredths === undefined ? '--' : String(handleMoneyConversion({ value: hundredths }));

// The currency of a pasted amount, as in "HK$1,000" or "100元". Other signs stay: "5萬" is not 5.
const CURRENCY_BEFORE = /^(?:[A-Z]*\p{Sc}|[A-Z]{3,})(?=\d)/u;
const CURRENCY_AFTER = /(\d)(?:[A-Z]{3,}|港?[元幣币])$/u;
/** Commas before three digits separate thousands, but not in "0,125". Any other comma is a decimal point. */
const GROUPED = /^[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/;

/** Writes a typed or pasted amount with plain digits and a point, for which some keyboards have a comma or "。". */
export function normalizeAmount(text: string) {
  const compact = text.normalize('NFKC').replace(/\s/g, '');
  const plain = compact.replace(CURRENCY_BEFORE, '').replace(CURRENCY_AFTER, '$1');
  return GROUPED.test(plain) ? plain.replaceAll(',', '') : plain.replace(/[,。]/, '.');
}

export const isUnsignedDecimal = (text: string) => /^(\d+\.?\d*|\.\d+)$/.test(text);

/** Multiplies without floating-point errors; 0 unless `amount` is an unsigned decimal without exponent. */
export const multiply = (amount: string, factor: number) =>
  isUnsignedDecimal(amount) ? new BigNumber(amount).times(factor).toNumber() : 0;

const DECIMAL = /^-?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;

/** Writes a number without exponent and trailing zeros; '0' when it is invalid. */
export const plainDecimal = (amount: number | string = '') =>
  DECIMAL.test(String(amount)) ? new BigNumber(amount).toFixed() : '0';

/** Subtracts without floating-point errors; the result has no exponent. */
export const subtract = (amount: number | string, other: number | string) =>
  new BigNumber(amount).minus(other).toFixed();

export const toCents = (amount: string) => multiply(amount, 100);
/** Converts a typed amount to whole cents, rounded down so that nobody pays more than they have typed. */
export const toWholeCents = (amount: string) => Math.floor(toCents(amount));

type Amounts = Record<string, number | string>;

/** A currency's minimum and fee of withdrawals: '0' without a currency or a table, undefined if the table lacks it. */
export function getCurrencyItem({ config, currency }: { config: string | undefined; currency: string }) {
  const amountOf = (name: string) => {
    const table = parseObj(config, name) as Amounts | undefined;
    const hasAmounts = table && Object.keys(table).length > 0;
    return currency && hasAmounts ? table[currency] : '0';
  };
  return { min: amountOf('WithdrawMin'), fee: amountOf('WithdrawFee') };
}

import { calcPrice, handleMoneyConversion } from '#/utils/figures/money';

/** Formats cents as `calcPrice` does, after a currency sign; "--" while the amount is unknown. */
export const moneyText = (sign: 'HK$' | 'HK', cents: number | undefined) =>
  cents === undefined ? '--' : sign + calcPrice(cents);

/** Formats cents as dollars with two decimals; "--" while the amount is unknown. */
export const inDollars = (cents: number | undefined) =>
  cents === undefined ? '--' : handleMoneyConversion({ value: cents, retain: true });

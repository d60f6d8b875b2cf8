import { calcPrice, handleMoneyConversion } from '#/utils/figures/money';

/** An amount in cents behind its sign; a dash for one that is not known yet. */
export const moneyText = (sign: 'HK$' | 'HK', cents: number | undefined) =>
  cents === undefined ? '--' : sign + calcPrice(cents);

/** Cents as dollars, with both decimals. */
export const inDollars = (cents: number) => handleMoneyConversion({ value: cents, retain: true });

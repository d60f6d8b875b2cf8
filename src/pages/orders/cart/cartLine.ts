import type { Sku } from '#/net/contract/mall';
import { calcPrice } from '#/utils/figures/money';

export interface CartLine extends Sku {
  /** The quantity in the cart. */
  number: number;
  checked: boolean;
}

/** The selected products and their total, in dollars. */
export function totalsOf(lines: readonly CartLine[]) {
  const chosen = lines.filter(({ checked }) => checked);
  const cents = chosen.reduce((sum, { price, number }) => sum + price * number, 0);
  return { chosen, areAllChecked: chosen.length === lines.length, amount: calcPrice(cents, 2, true) };
}

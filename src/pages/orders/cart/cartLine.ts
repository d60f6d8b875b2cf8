import type { Cart, Sku } from '#/net/contract/mall';
import { calcPrice } from '#/utils/figures/money';

export interface CartLine extends Sku {
  /** How many of them. */
  number: number;
  checked: boolean;
}

/** Counts by the id of their SKU. */
export type Counts = Record<number, number>;

/** The SKUs that a cart holds, in the order of their ids. */
export const idsIn = (cart: Cart | undefined) =>
  Object.entries(cart?.skus ?? {}).flatMap(([id, count]) => (Number(id) && count > 0 ? Number(id) : []));

/** What the cart's footer shows. */
export function totalsOf(lines: readonly CartLine[]) {
  const chosen = lines.filter(({ checked }) => checked);
  const cents = chosen.reduce((sum, { price, number }) => sum + price * number, 0);
  return { chosen, isChecked: chosen.length === lines.length, amount: calcPrice(cents, 2, true) };
}

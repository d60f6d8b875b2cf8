import type { Cart, Sku } from '#/net/contract/mall';
import { getCartProList, getCarts } from '#/net/endpoints/mall';
import { calcPrice } from '#/utils/figures/money';

export interface CartLine extends Sku {
  /** How many of them. */
  number: number;
  checked: boolean;
}

const countsOf = ({ skus = {} }: Cart) => Object.entries(skus).filter(([id, count]) => Number(id) && count > 0);

/** Loads the lines of the stored cart, or of the service's where nothing is stored. */
export async function loadCartLines(stored: Cart): Promise<Omit<CartLine, 'checked'>[]> {
  const known = countsOf(stored);
  const counts = new Map((known.length ? known : countsOf(await getCarts())).map(([id, count]) => [Number(id), count]));
  const { sitem, skuObj } = await getCartProList({ body: { skuIds: [...counts.keys()] } });
  if (!sitem || !skuObj) throw new Error('The service sent no products');
  return sitem
    .flatMap(({ Skus = [] }) => Skus)
    .filter(({ id }) => id in skuObj)
    .map((sku) => ({ ...sku, number: counts.get(sku.id) ?? 1 }));
}

/** What the cart's footer shows. */
export function totalsOf(lines: readonly CartLine[]) {
  const chosen = lines.filter(({ checked }) => checked);
  const cents = chosen.reduce((sum, { price, number }) => sum + price * number, 0);
  return { chosen, isChecked: chosen.length === lines.length, amount: calcPrice(cents, 2, true) };
}

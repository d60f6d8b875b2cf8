import { Toast } from '#/components';
import { isOwnProduct, isSoldOut, salesOf, type SaleState, tellSoldOut, useProductLinks } from '#/features/products';
import type { ListedProduct } from '#/net/contract/mall';

type Wording = Record<'open' | 'upcoming', string>;

/** The state of a product on sale: its button's label and what a press does. */
export function useSale(item: ListedProduct, isUpcoming: boolean, wording: Wording, onRefused: () => void) {
  const { openDetail } = useProductLinks();
  const state: SaleState = isUpcoming ? 'upcoming' : isSoldOut(item) ? 'soldOut' : 'open';
  const label = state === 'soldOut' ? '已搶完' : wording[state];

  function press() {
    if (!isOwnProduct(item)) return openDetail(item);
    // Sale products are opened without their `GatherSitem`, because they are not bought through a collection.
    if (state === 'open') return openDetail({ ...item, GatherSitem: undefined });
    // Upcoming products can be sold out, too.
    if (isSoldOut(item)) tellSoldOut();
    else Toast.showWarn(`預告商品 ${wording.upcoming}`);
    onRefused();
  }

  return { ...salesOf(item), button: { state, label }, press };
}

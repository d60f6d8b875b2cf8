import { Toast } from '#/components';
import { isOwnProduct, isSoldOut, salesOf, type SaleState, tellSoldOut, useProductLinks } from '#/features/products';
import type { ListedProduct } from '#/net/contract/mall';

interface Wording {
  open: string;
  upcoming: string;
}

/** The state of a product on sale: its button's label and what a press does. */
export function useSale(item: ListedProduct, isUpcoming: boolean, wording: Wording) {
  const { openDetail } = useProductLinks();
  const isGone = isSoldOut(item);
  const state: SaleState = isUpcoming ? 'upcoming' : isGone ? 'soldOut' : 'open';

  // Sale products are opened without their `GatherSitem`, because they are not bought through a collection.
  function press() {
    if (!isOwnProduct(item)) openDetail(item);
    else if (isGone) tellSoldOut();
    else if (isUpcoming) Toast.showWarn(`預告商品 ${wording.upcoming}`);
    else openDetail({ ...item, GatherSitem: undefined });
  }

  return { ...salesOf(item), isGone, button: { state, label: { ...wording, soldOut: '已搶完' }[state] }, press };
}

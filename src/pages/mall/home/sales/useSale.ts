import { Toast } from '#/components';
import { isOwnProduct, isSoldOut, type SaleState, salesOf, tellSoldOut, useProductLinks } from '#/features/products';
import type { ListedProduct } from '#/net/contract/mall';

interface Wording {
  open: string;
  upcoming: string;
}

/** How a limited offer stands, what its button says, and what a tap on it does. */
export function useSale(item: ListedProduct, isUpcoming: boolean, wording: Wording) {
  const { openDetail } = useProductLinks();
  const isGone = isSoldOut(item);
  const state: SaleState = isUpcoming ? 'upcoming' : isGone ? 'soldOut' : 'open';

  // A limited offer is not bought through a gather.
  function press() {
    if (!isOwnProduct(item)) openDetail(item);
    else if (isGone) tellSoldOut();
    else if (isUpcoming) Toast.showWarn(`預告商品 ${wording.upcoming}`);
    else openDetail({ ...item, GatherSitem: undefined });
  }

  return { ...salesOf(item), isGone, button: { state, label: { ...wording, soldOut: '已搶完' }[state] }, press };
}

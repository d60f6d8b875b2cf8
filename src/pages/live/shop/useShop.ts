import { useShelf } from '#/features/liveRoom';
import { usePurchase } from './usePurchase';

/** The products of a shopping live and the functions to buy them. */
export function useShop(liveId: number | string, anchorId: number | undefined) {
  const shelf = useShelf(liveId);
  const purchase = usePurchase(anchorId);
  return {
    ...shelf,
    pinned: shelf.pinnedIds.flatMap((id) => shelf.productOf(id) ?? []),
    purchase,
    buy(productId: number) {
      shelf.closeSheet();
      void purchase.begin(productId);
    },
  };
}

export type Shop = ReturnType<typeof useShop>;

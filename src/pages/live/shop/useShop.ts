import { useState } from 'react';
import { pinnedIdsOf } from '#/features/liveRoom';
import { getLiveProduct } from '#/net/endpoints/live';
import { useRequest } from '#/utils/requests';
import { usePurchase } from './usePurchase';

const SHELF_PAGE = { pageNo: 1, pageSize: 50 };

/** What a shop live sells: its shelf, the pinned products, the sheet that lists them and the way to the order. */
export function useShop(liveId: number | string, anchorId: number | undefined) {
  const { value: shelf, reload } = useRequest(() => getLiveProduct({ query: { ...SHELF_PAGE, liveId } }), {
    key: liveId,
  });
  const [toldPins, setToldPins] = useState<number[]>();
  const [isSheetOpen, setSheetOpen] = useState(false);
  const purchase = usePurchase(anchorId);

  const products = shelf?.data?.flatMap(({ Sitem }) => Sitem ?? []) ?? [];
  const pinnedIds = toldPins ?? pinnedIdsOf(shelf ?? {});
  const onShelf = (ids: number[]) => ids.flatMap((id) => products.find((product) => product.id === id) ?? []);

  return {
    count: shelf?.count ?? 0,
    products,
    pinnedIds,
    pinned: onShelf(pinnedIds),
    setPins(ids: number[]) {
      setToldPins(ids);
      // The anchor may have put a product on the shelf since it was loaded.
      if (onShelf(ids).length < ids.length) void reload();
    },
    isSheetOpen,
    openSheet: () => (shelf ? setSheetOpen(true) : void reload()),
    closeSheet: () => setSheetOpen(false),
    purchase,
    buy(productId: number) {
      setSheetOpen(false);
      void purchase.begin(productId);
    },
  };
}

export type Shop = ReturnType<typeof useShop>;

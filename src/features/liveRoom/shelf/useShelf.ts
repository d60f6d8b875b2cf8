import { useState } from 'react';
import { useRequest } from '#/loading';
import { getLiveProduct } from '#/net/endpoints/live';
import { tellFailure } from '#/net/RequestError';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { pinnedIdsOf } from '../channel/notices';
import { shelfPage } from './shelfPage';

const SHELF_PAGE = { pageNo: 1, pageSize: 50 };

/** The products of a live, the pinned ones among them, and the sheet that lists them. */
export function useShelf(liveId: number | string) {
  const load = () => getLiveProduct({ query: { ...SHELF_PAGE, liveId } });
  const { value: shelf, isLoading, failure, reload, update } = useRequest(load, { key: liveId });
  const [isSheetWanted, setSheetWanted] = useState(false);
  useUpdateEffect(() => {
    if (!isSheetWanted || shelf || isLoading) return;
    setSheetWanted(false);
    tellFailure(failure, '加載失敗，請稍後再試');
  }, [isLoading]);

  const products = shelfPage(shelf ?? {}).rows;
  const productOf = (id: number) => products.find((product) => product.id === id);

  return {
    hasLoaded: !!shelf,
    count: shelf?.count ?? 0,
    products,
    productOf,
    pinnedIds: pinnedIdsOf(shelf ?? {}),
    /** Sets the pinned products reported by the live's socket. */
    setPins(ids: number[]) {
      const [current, next] = ids.map((id) => ({ id }));
      update((known) => ({ ...known, current, next }));
      // The anchor may have added an unknown product since, and a pending answer may be older than these pins.
      if (isLoading || !ids.every(productOf)) void reload();
    },
    reload,
    isSheetOpen: isSheetWanted && !!shelf,
    /** Opens the sheet, or asks for the products, with which it opens. */
    openSheet() {
      setSheetWanted(true);
      if (!shelf && !isLoading) void reload();
    },
    closeSheet: () => setSheetWanted(false),
  };
}

export type Shelf = ReturnType<typeof useShelf>;

import { useState } from 'react';
import { getLiveProduct } from '#/net/endpoints/live';
import { reportError } from '#/platform/reportError';
import { useRequest } from '#/loading';
import { pinnedIdsOf } from '../channel/notices';
import { shelfPage } from './shelfPage';

const SHELF_PAGE = { pageNo: 1, pageSize: 50 };

/** The products of a live, the pinned ones among them, and the sheet that lists them. */
export function useShelf(liveId: number | string) {
  const query = { ...SHELF_PAGE, liveId };
  const { value: shelf, reload, update } = useRequest(() => getLiveProduct({ query }), { key: liveId });
  const [toldPins, setToldPins] = useState<number[]>();
  const [isSheetOpen, setSheetOpen] = useState(false);

  const products = shelfPage(shelf ?? {}).rows;
  const productOf = (id: number) => products.find((product) => product.id === id);

  return {
    hasLoaded: !!shelf,
    count: shelf?.count ?? 0,
    products,
    productOf,
    pinnedIds: toldPins ?? pinnedIdsOf(shelf ?? {}),
    /** Sets the pinned products reported by the live's socket. */
    setPins(ids: number[]) {
      setToldPins(ids);
      // Reloads when a pinned product is unknown, as the anchor may have added it since.
      if (!ids.every(productOf)) void reload();
    },
    /** Reloads the pinned products after a lost connection. */
    async reloadPins() {
      if (!shelf) return reload();
      const fresh = await getLiveProduct({ query, showError: false }).catch(reportError);
      if (!fresh) return;
      update(() => fresh);
      // Keeps pinned products that the socket has reported during the request, as they are newer than its answer.
      setToldPins((told) => (told === toldPins ? undefined : told));
    },
    isSheetOpen,
    openSheet: () => (shelf ? setSheetOpen(true) : void reload()),
    closeSheet: () => setSheetOpen(false),
  };
}

export type Shelf = ReturnType<typeof useShelf>;

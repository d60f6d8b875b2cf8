import { useState } from 'react';
import { getLiveProduct } from '#/net/endpoints/live';
import { ignoreError } from '#/platform/ignoreError';
import { useRequest } from '#/loading';
import { pinnedIdsOf } from '../channel/notices';
import { shelfPage } from './shelfPage';

const SHELF_PAGE = { pageNo: 1, pageSize: 50 };

/** The products of a shop live, those of them that are pinned, and the sheet that lists them. */
export function useShelf(liveId: number | string) {
  const query = { ...SHELF_PAGE, liveId };
  const { value: shelf, reload, update } = useRequest(() => getLiveProduct({ query }), { key: liveId });
  const [toldPins, setToldPins] = useState<number[]>();
  const [isSheetOpen, setSheetOpen] = useState(false);

  const products = shelfPage(shelf ?? {}).rows;
  const productOf = (id: number) => products.find((product) => product.id === id);

  return {
    count: shelf?.count ?? 0,
    products,
    productOf,
    pinnedIds: toldPins ?? pinnedIdsOf(shelf ?? {}),
    /** Sets the pins that the channel reports. */
    setPins(ids: number[]) {
      setToldPins(ids);
      // The anchor may have put a product on the shelf since it was loaded.
      if (!ids.every(productOf)) void reload();
    },
    /** Loads the pins again after the channel was disconnected. */
    async reloadPins() {
      if (!shelf) return reload();
      const fresh = await getLiveProduct({ query, showError: false }).catch(ignoreError);
      if (!fresh) return;
      update(() => fresh);
      // Pins that the channel has reported meanwhile are newer.
      setToldPins((told) => (told === toldPins ? undefined : told));
    },
    isSheetOpen,
    openSheet: () => (shelf ? setSheetOpen(true) : void reload()),
    closeSheet: () => setSheetOpen(false),
  };
}

export type Shelf = ReturnType<typeof useShelf>;

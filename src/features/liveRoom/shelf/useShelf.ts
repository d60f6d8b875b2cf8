import { useState } from 'react';
import { Toast } from '#/components';
import { useRequest } from '#/loading';
import { attempt } from '#/net/attempt';
import { getLiveProduct } from '#/net/endpoints/live';
import { inTime } from '#/platform/pause';
import { pinnedIdsOf } from '../channel/notices';
import { shelfPage } from './shelfPage';

/** Maximum duration in ms of the loading overlay. Anchors cannot end their live while it is shown. */
const LONGEST_WAIT = 3000;

/** The first 50 products of a live, the pinned ones among them, and the sheet that lists them. */
export function useShelf(liveId: number | string) {
  const query = { pageNo: 1, pageSize: 50, liveId };
  // Errors are hidden, as viewers can still buy from the list on show. Without a list, `openSheet` shows them.
  const request = () => getLiveProduct({ query, showError: false });
  const { value: shelf, isLoading, load, reload, update } = useRequest(request, { key: liveId });
  const [isSheetOpen, setSheetOpen] = useState(false);

  const products = shelfPage(shelf ?? {}).rows;
  const productOf = (id: number) => products.find((product) => product.id === id);

  async function openSheet() {
    if (shelf) {
      // Products sell out and come back during a live.
      void reload();
      return setSheetOpen(true);
    }
    // Rejects after a timeout, too, so that the user is told.
    const loadInTime = async () => (await inTime(load(), LONGEST_WAIT)) ?? Promise.reject();
    const loaded = await Toast.showLoadingWhile(() => attempt(loadInTime, '加載失敗，請稍後再試'));
    if (loaded) setSheetOpen(true);
  }

  return {
    hasLoaded: !!shelf,
    count: shelf?.count ?? 0,
    products,
    productOf,
    pinnedIds: pinnedIdsOf(shelf ?? {}),
    /** Sets the pinned products reported by the live's socket, until the shelf is loaded again. */
    setPins(ids: number[]) {
      const [current, next] = ids.map((id) => ({ id }));
      update((known) => ({ ...known, current, next }));
      // A pending answer may be older than these pins, and the anchor may have added a product to the shelf.
      if (isLoading || !ids.every(productOf)) void reload();
    },
    reload,
    isSheetOpen,
    openSheet,
    closeSheet: () => setSheetOpen(false),
  };
}

export type Shelf = ReturnType<typeof useShelf>;

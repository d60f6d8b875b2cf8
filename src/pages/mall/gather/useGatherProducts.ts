import type { TaobaoItem } from '#/net/contract/mall';
import { getItemsGatherMix, getProductHome } from '#/net/endpoints/mall';
import { useInfinityList } from '#/loading';

/** The fixed query of the outside shop's feed. */
const FEED = { nav: 3, back: 10, sort: 0 };
const FIRST_CURSOR = 1;

/** Each item remembers the cursor of the page after its own. */
type FeedItem = TaobaoItem & { minId?: number };

/** A gather's products, and after the last of them a category of the outside shop, if one is named. */
export function useGatherProducts(gatherId: number, hdkCid: string | undefined) {
  const own = useInfinityList(({ query }) => getItemsGatherMix({ query: { ...query, gatherId } }), {
    key: gatherId,
    keyOf: ({ id }) => id,
  });
  const outside = useInfinityList<FeedItem>(
    async ({ query }, before) => {
      const cursor = before.at(-1)?.minId ?? FIRST_CURSOR;
      const { data, minId } = await getProductHome({ query: { ...query, ...FEED, minId: cursor, cId: hdkCid! } });
      return data?.map((item) => ({ ...item, minId }));
    },
    { key: hdkCid, enabled: !!hdkCid, keyOf: ({ publish_info }) => publish_info?.click_url },
  );

  const isOutsideNext = own.isEnd && !!hdkCid;
  const { isEnd, isLoading, hasFailed, loadMore, retry } = isOutsideNext ? outside : own;
  return {
    data: isOutsideNext ? [...own.rows, ...outside.rows] : own.rows,
    refreshing: own.refreshing || outside.refreshing,
    ...{ isEnd, isLoading, hasFailed },
    onEndReached: loadMore,
    onRetry: retry,
    onRefresh() {
      void own.refresh();
      if (hdkCid) void outside.refresh();
    },
  };
}

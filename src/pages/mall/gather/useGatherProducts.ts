import { keyOfMixed } from '#/features/products';
import { useInfinityList } from '#/loading';
import type { TaobaoItem } from '#/net/contract/mall';
import { getItemsGatherMix, getProductHome } from '#/net/endpoints/mall';

/** The outside shop's service expects these values with each request for products. */
const FIXED = { nav: 3, back: 10, sort: 0 };
const FIRST_CURSOR = 1;

/** A product of the outside shop, with the cursor that its page's answer gave for the next page. */
type OutsideRow = TaobaoItem & { minId?: number };

/** The products of a collection, followed by a category of the outside shop if `hdkCid` names one. */
export function useGatherProducts(gatherId: number, hdkCid: string | undefined) {
  const own = useInfinityList(({ query }) => getItemsGatherMix({ query: { ...query, gatherId } }), {
    key: gatherId,
    keyOf: keyOfMixed,
  });
  const outside = useInfinityList<OutsideRow>(
    async ({ query }, before) => {
      const cursor = before.at(-1)?.minId ?? FIRST_CURSOR;
      const { data, minId } = await getProductHome({ query: { ...query, ...FIXED, minId: cursor, cId: hdkCid! } });
      return data?.map((item) => ({ ...item, minId }));
    },
    { key: hdkCid, enabled: !!hdkCid, keyOf: keyOfMixed },
  );

  const showsOutside = own.isEnd && !!hdkCid;
  return {
    ...(showsOutside ? outside : own).listProps,
    data: showsOutside ? [...own.rows, ...outside.rows] : own.rows,
    refreshing: own.refreshing || outside.refreshing,
    // Rows are known by their position, as both lists may contain the same product.
    keyExtractor: undefined,
    onRefresh() {
      void own.refresh();
      if (hdkCid) void outside.refresh();
    },
  };
}

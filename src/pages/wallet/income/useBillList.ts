import { useRef } from 'react';
import { type FetchPage, useInfinityList } from '#/loading';
import { useUpdateEffect } from '#/utils/hooks/hooks';

/** A paged list of bills. A change of `total`, the sum that the page shows above them, means new bills and reloads it. */
export function useBillList<Item>(total: number | undefined, fetchPage: FetchPage<Item>) {
  // Bills have no ids.
  const list = useInfinityList(fetchPage, { keyOf: () => undefined });
  const known = useRef(total);
  useUpdateEffect(() => {
    // The first total arrives beside the first page, and is no change.
    if (known.current !== undefined) list.reload();
    known.current = total;
  }, [total]);
  return list.listProps;
}

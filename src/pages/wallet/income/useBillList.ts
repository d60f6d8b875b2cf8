import { useRef } from 'react';
import { type FetchPage, useInfinityList } from '#/loading';
import { useUpdateEffect } from '#/utils/hooks/hooks';

/** A paged list of bills, reloaded when `total`, the sum that the page shows above it, changes. */
export function useBillList<Item>(total: number | undefined, fetchPage: FetchPage<Item>) {
  // The shop service sends bills without ids.
  const list = useInfinityList(fetchPage, { keyOf: () => undefined });
  const lastTotal = useRef(total);
  useUpdateEffect(() => {
    // The first total comes while the list is loading anyway; a later one means that there are new bills.
    if (lastTotal.current !== undefined) list.reload();
    lastTotal.current = total;
  }, [total]);
  return list.listProps;
}

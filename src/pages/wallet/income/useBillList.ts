import { useRef } from 'react';
import { type FetchPage, useInfinityList } from '#/loading';
import { useUpdateEffect } from '#/utils/hooks/hooks';

/** A paged list that reloads when `total`, the sum of its rows, changes. */
export function useFollowedList<Item>(total: number | undefined, fetchPage: FetchPage<Item>) {
  const list = useInfinityList(fetchPage, { keyOf: () => undefined });
  const known = useRef(total);
  useUpdateEffect(() => {
    if (known.current !== undefined) list.reload();
    known.current = total;
  }, [total]);
  return list.listProps;
}

import { useRef } from 'react';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { type FetchPage, useInfinityList } from '#/loading';

/** A paged list that is loaded anew when the total to which its rows add up has changed. */
export function useFollowedList<Item>(total: number | undefined, fetchPage: FetchPage<Item>) {
  const list = useInfinityList(fetchPage, { keyOf: () => undefined });
  const known = useRef(total);
  useUpdateEffect(() => {
    if (known.current !== undefined) list.reload();
    known.current = total;
  }, [total]);
  return list.listProps;
}

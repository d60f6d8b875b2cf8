import { useRef } from 'react';
import type { PagerState } from '#/loading';
import { useUpdateEffect } from '#/utils/hooks/hooks';

/** Calls `report` with the number of entries after a refresh, unless the list was empty before. */
export function useRefreshReport(
  { rows, refreshing, hasFailed, isLoading }: PagerState<unknown>,
  report: (count: number) => void,
) {
  const hadRows = useRef(false);
  useUpdateEffect(() => {
    if (refreshing) hadRows.current = rows.length > 0;
    // A login ends the refresh, too, but then a new list is loading.
    else if (hadRows.current && !hasFailed && !isLoading) report(rows.length);
  }, [refreshing]);
}

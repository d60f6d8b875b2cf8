import { useEffect } from 'react';
import { onEvent } from '#/utils/appEvents';
import { type FetchPage, useInfinityList } from '#/loading';

/** The list props of one kind of favourites. One that is removed on its detail screen stays listed until the next refresh. */
export function useFavorites<Row extends { ID: number }>(fetchPage: FetchPage<Row>) {
  const { listProps, noteRemoved } = useInfinityList(fetchPage, { refreshing: true, keyOf: ({ ID }) => ID });
  useEffect(() => onEvent('FAVORITE_REMOVED', () => noteRemoved()), [noteRemoved]);
  return listProps;
}

import { useRemovedMarks } from '#/features/marks';
import { type FetchPage, useInfinityList } from '#/loading';

/** The list props of the user's favourites. A favourite removed on its own page stays listed until the next refresh. */
export function useFavorites<Row extends { ID: number }>(fetchPage: FetchPage<Row>) {
  const { listProps, noteRemoved } = useInfinityList(fetchPage, { keyOf: ({ ID }) => ID });
  useRemovedMarks('favorites', noteRemoved);
  return listProps;
}

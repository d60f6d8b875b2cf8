import { FlatList, type FlatListProps } from '#/components';
import { useRemovedMarks } from '#/features/marks';
import { type FetchPage, useInfinityList } from '#/loading';

type ListLook<Row> = Pick<FlatListProps<Row>, 'numColumns' | 'ItemSeparatorComponent' | 'renderItem'>;

interface FavoriteTabListProps<Row> extends ListLook<Row> {
  fetchPage: FetchPage<Row>;
}

/** The user's favourites of one kind. A favourite removed on its own page stays listed until the next refresh. */
export function FavoriteTabList<Row extends { ID: number }>({ fetchPage, ...look }: FavoriteTabListProps<Row>) {
  const { listProps, noteRemoved } = useInfinityList(fetchPage, { keyOf: ({ ID }) => ID });
  useRemovedMarks('favorites', noteRemoved);
  return <FlatList {...listProps} {...look} />;
}

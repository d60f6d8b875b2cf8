import type { ComponentProps } from 'react';
import { FlatList } from '#/components';
import type { FetchPage } from '#/utils/pager';
import { useInfinityList } from '#/utils/requests';

interface FavoriteTabListProps<Item> extends Pick<
  ComponentProps<typeof FlatList<Item>>,
  'renderItem' | 'numColumns' | 'ItemSeparatorComponent'
> {
  fetchPage: FetchPage<Item>;
}

export function FavoriteTabList<Item>({ fetchPage, ...rest }: FavoriteTabListProps<Item>) {
  const [refresh, loadMore, items, isEnd, refreshing] = useInfinityList(fetchPage, { refreshing: true });
  return (
    <FlatList
      {...rest}
      data={items}
      isEnd={isEnd}
      refreshing={refreshing}
      onRefresh={refresh}
      onEndReached={loadMore}
    />
  );
}

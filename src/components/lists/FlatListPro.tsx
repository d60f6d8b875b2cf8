import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import type { FlatList as PlatformFlatList } from 'react-native';
import { useUpdateEffect } from '#/utils/hooks';
import type { FetchPage, PagerOptions } from '#/utils/pager';
import { usePager } from '#/utils/requests';
import { Empty } from './Empty';
import { FlatList, type FlatListProps } from './FlatList';

type OwnListProps<Item> = Omit<FlatListProps<Item>, 'data' | 'isEnd' | 'onRefresh' | 'onEndReached' | 'ref'>;

interface FlatListProProps<Item> extends OwnListProps<Item>, PagerOptions<Item> {
  fetchRequest: FetchPage<Item>;
  ref?: Ref<PlatformFlatList<Item> & { onRefresh: () => void }>;
}

/** A list that fetches its own pages, and begins again with the first one when `extraData` changes. */
export function FlatListPro<Item>({
  fetchRequest,
  initData,
  pageSize,
  pageNo,
  refreshing,
  extraData,
  ref,
  ...rest
}: FlatListProProps<Item>) {
  const [pager, pages] = usePager(fetchRequest, { initData, pageSize, pageNo, refreshing });
  const list = useRef<PlatformFlatList<Item>>(null);
  useEffect(() => pager.reload(), [pager]);
  useUpdateEffect(pager.restart, [extraData]);
  useImperativeHandle(ref, () => Object.assign(list.current!, { onRefresh: pager.refresh }));
  return (
    <FlatList
      ref={list}
      data={pages.list}
      isEnd={pages.isEnd}
      refreshing={pages.refreshing}
      onRefresh={pager.refresh}
      onEndReached={pager.loadMore}
      extraData={extraData}
      ListEmptyComponent={pages.isKnown ? <Empty /> : null}
      {...rest}
    />
  );
}

import { type Ref, useImperativeHandle, useRef } from 'react';
import { type FetchPage, type PagerOptions, useInfinityList } from '#/loading';
import { FlatList, type FlatListProps, type ListHandle } from './FlatList';
import type { ListStateProps } from './useListSettings';

type OwnListProps<Item> = Omit<FlatListProps<Item>, keyof ListStateProps | 'data' | 'onEndReached' | 'ref'>;

export interface FlatListProProps<Item> extends OwnListProps<Item>, PagerOptions<Item> {
  fetchRequest: FetchPage<Item>;
  ref?: Ref<ListHandle & { onRefresh: () => void }>;
}

/** `useInfinityList` and `FlatList` in one, for screens that do not change the rows. */
export function FlatListPro<Item>({
  fetchRequest,
  initData,
  pageSize,
  pageNo,
  refreshesOnward,
  keyOf,
  extraData,
  ref,
  ...rest
}: FlatListProProps<Item>) {
  // A new `extraData` reloads the rows, instead of only rendering them again.
  const pages = useInfinityList(fetchRequest, { key: extraData, initData, pageSize, pageNo, refreshesOnward, keyOf });
  const list = useRef<ListHandle>(null);
  // Added to the list's own handle, which changes with the first rows. A copy would lack its prototype's methods.
  useImperativeHandle(ref, () => Object.assign(list.current!, { onRefresh: pages.refresh }));
  return <FlatList ref={list} {...pages.listProps} {...rest} />;
}

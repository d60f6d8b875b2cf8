import { useEffect, useState, useSyncExternalStore } from 'react';
import { useNetworkType } from '#/platform/network';
import { createPager, type FetchPage, type PagerOptions } from './pager';

export interface RequestOptions<Result> {
  initData?: Result;
  /** Screens with the same key begin with what the last one got. */
  cacheKey?: string;
}

const cache = new Map<string, unknown>();

/** A request and its last result. */
export function useRequest<Args extends unknown[], Result>(
  request: (...args: Args) => Promise<Result>,
  { initData, cacheKey = '' }: RequestOptions<Result> = {},
) {
  const [result, setResult] = useState(() => (cache.get(cacheKey) as Result | undefined) ?? initData);
  const [call] = useState(() => async (...args: Args) => {
    const answer = await request(...args);
    if (cacheKey) cache.set(cacheKey, answer);
    setResult(() => answer);
    return answer;
  });
  return [call, result] as const;
}

export function usePager<Item>(fetchPage: FetchPage<Item>, options: PagerOptions<Item> = {}) {
  const [pager] = useState(() => createPager(fetchPage, options));
  useEffect(() => pager.update(fetchPage, options));
  return [pager, useSyncExternalStore(pager.subscribe, pager.getState)] as const;
}

/** A list that loads page by page, from the moment on when the device knows its network. */
export function useInfinityList<Item>(fetchPage: FetchPage<Item>, options?: PagerOptions<Item>) {
  const [pager, { list, isEnd, refreshing, isLoadingMore }] = usePager(fetchPage, options);
  const networkType = useNetworkType();
  const isReady = networkType !== 'unknown';

  useEffect(() => {
    if (isReady) pager.reload();
  }, [pager, isReady, networkType]);

  const refresh = () => {
    if (isReady) pager.refresh();
  };
  const loadMore = () => {
    if (isReady) pager.loadMore();
  };
  return [refresh, loadMore, list, isEnd, refreshing, isLoadingMore] as const;
}

import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { useNetworkType } from '#/platform/connections/network';
import { createLoader } from './loader';
import { createPager, type FetchPage, type PagerOptions } from './pager';

interface QueryOptions {
  /** All that the answer depends on (id, filter, keyword, user), compared as JSON. A new key starts a new request. */
  key?: unknown;
  /** No request is sent while this is false. Each change to true loads again. */
  enabled?: boolean;
}

/**
 * Keeps one loader or pager for each key, so that a late answer for an earlier key changes nothing on the screen. Returns the
 * current one first, then the earlier ones if they are kept.
 */
function useSourcesFor<Source>(
  key: unknown,
  create: () => Source,
  keepsEarlier = false,
): readonly [Source, ...Source[]] {
  const id = JSON.stringify(key);
  const [held, setHeld] = useState(() => [{ id, source: create() }]);
  const current = held.find((one) => one.id === id) ?? { id, source: create() };
  if (!held.includes(current)) setHeld([current, ...(keepsEarlier ? held : [])]);
  return [current.source, ...held.filter((one) => one !== current).map(({ source }) => source)];
}

/** Loads once it is enabled, and retries a failed request when the network changes. */
function useLoading({ reload, retry }: { reload(): unknown; retry(): void }, enabled: boolean, isLoaded = false) {
  const networkType = useNetworkType();
  const mayLoad = enabled && networkType !== 'unknown';
  const begin = useEffectEvent(() => void (isLoaded || reload()));
  useEffect(() => {
    if (mayLoad) begin();
  }, [reload, mayLoad]);
  useEffect(() => {
    if (mayLoad && networkType !== 'none') retry();
  }, [retry, mayLoad, networkType]);
}

/** A screen's one record: `<PageView statusObj={statusOf(record)}>` shows it loading, failed or missing. */
export function useRequest<Value>(
  request: () => Promise<Value>,
  { key, enabled = true, initData }: QueryOptions & { initData?: Value } = {},
) {
  const [loader] = useSourcesFor(key, () => createLoader(request, initData));
  const { value, isLoading, hasFailed, reason } = useSyncExternalStore(loader.subscribe, loader.getState);
  useEffect(() => loader.setRequest(request));
  useLoading(loader, enabled);
  return { value, isLoading: enabled && isLoading, hasFailed, reason, reload: loader.reload, update: loader.update };
}

interface ListOptions<Item> extends QueryOptions, PagerOptions<Item> {
  /** For tabs that share a list: the rows of earlier keys are kept and show at once when their tab is opened again. */
  keepsEarlier?: boolean;
}

/** A list that loads page by page: `<FlatList {...list.listProps} renderItem={…} />` shows it in all its states. */
export function useInfinityList<Item>(
  fetchPage: FetchPage<Item>,
  { key, enabled = true, keepsEarlier, ...options }: ListOptions<Item>,
) {
  const { pageSize, pageNo, keyOf } = options;
  const pagers = useSourcesFor([key, pageSize, pageNo], () => createPager(fetchPage, options), keepsEarlier);
  const [pager] = pagers;
  const state = useSyncExternalStore(pager.subscribe, pager.getState);
  useEffect(() => pager.setFetchPage(fetchPage));
  useLoading(pager, enabled, keepsEarlier && !state.isLoading);

  const { refresh, reload, loadMore, retry, setRows, updateRows, removeRows, noteRemoved } = pager;
  const isLoading = enabled && state.isLoading;
  const refreshing = enabled && state.refreshing;
  const listProps = {
    data: state.rows,
    isEnd: state.isEnd,
    isLoading,
    refreshing,
    hasFailed: state.hasFailed,
    onRefresh: enabled ? refresh : undefined,
    onEndReached: enabled ? loadMore : undefined,
    onRetry: retry,
    keyExtractor: (row: Item, index: number) => String(keyOf(row) ?? `row ${index}`),
  };
  const reloadAll = () => pagers.forEach((each) => void each.reload());
  const operations = { refresh, reload, reloadAll, loadMore, retry, setRows, updateRows, removeRows, noteRemoved };
  return { ...state, isLoading, refreshing, ...operations, listProps };
}

export type InfinityList<Item> = ReturnType<typeof useInfinityList<Item>>;

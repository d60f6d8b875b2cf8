import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { useNetworkType } from '#/platform/connections/network';
import { useDelayed } from '#/utils/hooks/hooks';
import { quietly } from '#/utils/notices';
import { createLoader } from './loader';
import { createPager, type FetchPage, type PagerOptions } from './pager';

interface QueryOptions {
  /** Everything that the answer depends on (id, filter, user), compared as JSON. A new key sends a new request. */
  key?: unknown;
  /** `false` holds the request back; each change to `true` sends it again, except with `keepsEarlier`. */
  enabled?: boolean;
}

/**
 * Creates a loader or pager for each key, so that a late answer for an old key never reaches the screen. Returns the
 * current one first, then those of earlier keys, if they are kept.
 */
function useSourcesFor<Source>(
  key: unknown,
  create: () => Source,
  keepsEarlier = false,
): readonly [Source, ...Source[]] {
  const id = JSON.stringify(key);
  const [held, setHeld] = useState(() => [{ id, source: create() }]);
  const current = held.find((one) => one.id === id) ?? { id, source: create() };
  // Setting the state makes React render again at once, so what this call returns is never shown.
  if (!held.includes(current)) setHeld([current, ...(keepsEarlier ? held : [])]);
  return [current.source, ...held.filter((one) => one !== current).map(({ source }) => source)];
}

/**
 * Sends the request once `enabled` is true, and calls `retry` when the network changes. Shows errors of the first
 * request only, and only if its screen is in front: others could cover the success message of another screen's action.
 */
function useLoading(source: { reload: () => unknown; retry: () => void }, enabled: boolean, hasEnded = false) {
  const networkType = useNetworkType();
  const navigation = useContext(NavigationContext);
  const mayLoad = enabled && networkType !== 'unknown';
  const lastSource = useRef<unknown>(undefined);
  const begin = useEffectEvent(() => {
    if (hasEnded) return;
    const isFirst = lastSource.current !== source;
    lastSource.current = source;
    if (isFirst && (navigation?.isFocused() ?? true)) source.reload();
    else quietly(source.reload);
  });
  useEffect(() => {
    if (mayLoad) begin();
  }, [source, mayLoad]);
  // Does nothing unless the last request has failed, such as that of a tab that is opened again.
  useEffect(() => {
    if (mayLoad && networkType !== 'none') quietly(source.retry);
  }, [source, mayLoad, networkType]);
}

/** Loads a screen's record; `<PageView statusObj={statusOf(record)}>` shows its loading, error and empty states. */
export function useRequest<Value>(
  request: () => Promise<Value>,
  { key, enabled = true, initData }: QueryOptions & { initData?: Value } = {},
) {
  const [loader] = useSourcesFor(key, () => createLoader(request, initData));
  const { value, isLoading, hasFailed, failure } = useSyncExternalStore(loader.subscribe, loader.getState);
  useEffect(() => loader.setRequest(request));
  useLoading(loader, enabled);
  const { load, refresh, reload, update } = loader;
  /** The text for the user that a `RequestError` has; this layer must not import it. */
  const reason = (failure as { text?: string } | undefined)?.text;
  return { value, isLoading: enabled && isLoading, hasFailed, failure, reason, load, refresh, reload, update };
}

/** For pull-to-refresh: `refreshing` is true while `work` runs, which must not reject. `useInfinityList` has its own. */
export function useRefreshing(work: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);
  async function refresh() {
    setRefreshing(true);
    await work();
    setRefreshing(false);
  }
  return { refreshing, refresh };
}

/** Maximum time in ms for which `useHaveArrived` waits. */
const PATIENCE = 3000;

/**
 * Whether all requests have ended once, or have taken too long. A page that shows its parts only then does not move
 * what the user is reading or pressing.
 */
export function useHaveArrived(requests: readonly { isLoading: boolean }[]) {
  const [haveArrived, setHaveArrived] = useState(false);
  if (!haveArrived && requests.every(({ isLoading }) => !isLoading)) setHaveArrived(true);
  useDelayed(!haveArrived, PATIENCE, () => setHaveArrived(true));
  return haveArrived;
}

/** Overrides `listProps`, so that a list is shown as loading until the blocks above it have loaded. */
export const STILL_LOADING = { data: [], isLoading: true, hasFailed: false };

interface ListOptions<Item> extends QueryOptions, PagerOptions<Item> {
  /** Keeps the rows of earlier keys, so that tabs sharing one list show theirs at once when reopened. */
  keepsEarlier?: boolean;
}

/** Loads a list page by page; `<FlatList {...list.listProps} renderItem={…} />` shows it with all its states. */
export function useInfinityList<Item>(
  fetchPage: FetchPage<Item>,
  { key, enabled = true, keepsEarlier, ...options }: ListOptions<Item>,
) {
  const { pageSize, pageNo, keyOf } = options;
  const pagers = useSourcesFor([key, pageSize, pageNo], () => createPager(fetchPage, options), keepsEarlier);
  const [pager] = pagers;
  const state = useSyncExternalStore(pager.subscribe, pager.getState);
  useEffect(() => pager.setFetchPage(fetchPage));
  // A tab that is opened again shows its rows without a new request.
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
    // Removing `onRefresh` would mount a covered list again, which would lose its scroll position.
    onRefresh: enabled || state.rows.length ? refresh : undefined,
    onEndReached: enabled ? loadMore : undefined,
    onRetry: retry,
    keyExtractor: (row: Item, index: number) => String(keyOf(row) ?? `row ${index}`),
  };
  const reloadAll = () => pagers.forEach((each) => void each.reload());
  const operations = { refresh, reload, reloadAll, loadMore, retry, setRows, updateRows, removeRows, noteRemoved };
  return { ...state, isLoading, refreshing, ...operations, listProps };
}

export type InfinityList<Item> = ReturnType<typeof useInfinityList<Item>>;

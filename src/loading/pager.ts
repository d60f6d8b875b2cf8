import { reportError } from '#/platform/reportError';
import { mayTell, quietly } from '#/utils/notices';
import { sentLength } from '#/utils/text/sentLength';

export interface PageRequest {
  query: { pageNo: number; pageSize: number };
}

/** A page whose service also sends the list's total length, or says whether this page is the last. */
interface Page<Item> {
  rows: readonly Item[] | undefined;
  /** The page as the service sent it, if `rows` are derived from it. Its length shows whether the list has ended. */
  sent?: readonly unknown[];
  total?: number;
  isEnd?: boolean;
}

/** An answer with fewer than `pageSize` rows ends the list; `undefined` counts as an empty page. */
type PageAnswer<Item> = readonly Item[] | Page<Item> | undefined;

/** Requests a page. `before` holds the rows so far, for services that take the last row's id, not a page number. */
export type FetchPage<Item> = (
  request: PageRequest,
  before: readonly Item[],
) => PageAnswer<Item> | Promise<PageAnswer<Item>>;

export interface PagerOptions<Item> {
  /** Rows to show until the first page has loaded. */
  initData?: readonly Item[];
  pageSize?: number;
  /** The service's number for the first page. */
  pageNo?: number;
  /** A refresh loads the next page in place of the current rows; only an empty list loads the first page again. */
  refreshesOnward?: boolean;
  /** Returns a row's id. Of rows with the same id only the first is kept; rows without one (`undefined`) all stay. */
  keyOf: (row: Item) => string | number | undefined;
}

export interface PagerState<Item> {
  rows: readonly Item[];
  /** Total number of rows, as the service last reported it. */
  total?: number;
  isEnd: boolean;
  /** The first page is loading. */
  isLoading: boolean;
  refreshing: boolean;
  isLoadingMore: boolean;
  hasFailed: boolean;
}

/**
 * The list ends after this many pages without a new row, since some services repeat their last page forever. It takes
 * that many because new rows at the top push known ones onto the next pages, and in the feed of lives a page is one
 * row.
 */
const MAX_PAGES_WITHOUT_NEW_ROWS = 10;

/** Maximum number of pages that `reload` requests; the rows behind them stay as they are. */
const MAX_RELOADED_PAGES = 10;

const AT_REST = { isLoading: false, refreshing: false, isLoadingMore: false, hasFailed: false };

const toPage = <Item>(answer: PageAnswer<Item>): Page<Item> => (answer && 'rows' in answer ? answer : { rows: answer });

/** Whether the service has no further page. `sentBefore` is the number of rows on the pages before this one. */
function isLastPage({ rows = [], sent = rows, total, isEnd }: Page<unknown>, sentBefore: number, pageSize: number) {
  if (isEnd !== undefined) return isEnd;
  const count = sentLength(sent);
  return total ? !count || sentBefore + count >= total : count < pageSize;
}

function withoutRepeats<Item>(rows: readonly Item[], keyOf: PagerOptions<Item>['keyOf']) {
  const seen = new Set<unknown>();
  return rows.filter((row) => {
    const key = keyOf(row);
    const isRepeated = key !== undefined && seen.has(key);
    seen.add(key);
    return !isRepeated;
  });
}

/** The rows on show after the last one that `loaded` also has. None if a row has no id, as it could appear twice. */
function rowsBehind<Item>(loaded: readonly Item[], rows: readonly Item[], keyOf: PagerOptions<Item>['keyOf']) {
  const keys = rows.map(keyOf);
  const last = loaded.map(keyOf).findLast((key) => keys.includes(key));
  return last === undefined || keys.includes(undefined) ? [] : rows.slice(keys.indexOf(last) + 1);
}

interface PageLoad {
  /** Number of rows on show before the page; by default all. */
  start?: number;
  /** Keeps the rows behind the page, and loads their pages next. */
  keepsRest?: boolean;
  /** The place of this page in a search for new rows, which ends after `MAX_PAGES_WITHOUT_NEW_ROWS`. */
  attempt?: number;
}

/** Loads the rows of one query page by page. Only the answer of the newest request counts. */
export function createPager<Item>(
  fetchPage: FetchPage<Item>,
  { initData = [], pageSize = 10, pageNo: firstPage = 1, refreshesOnward = false, keyOf }: PagerOptions<Item>,
) {
  const listeners = new Set<() => void>();
  let state: PagerState<Item> = { ...AT_REST, rows: initData, isEnd: false, isLoading: true };
  let loadedPages = 0;
  let removedRows = 0;
  /** Identifies the newest request; `undefined` when none is pending. */
  let pending: PageLoad | undefined;
  /** `loadMore` was called during a refresh, and runs after it: the list calls `loadMore` only once for each length. */
  let wantsMore = false;

  function show(change: Partial<PagerState<Item>>) {
    state = { ...state, ...change };
    listeners.forEach((listener) => listener());
  }

  async function fetchAt(index: number, before: readonly Item[]) {
    const page = toPage(await fetchPage({ query: { pageNo: firstPage + index, pageSize } }, before));
    if (page.rows && !Array.isArray(page.rows)) throw new TypeError('The service sent no list');
    return page;
  }

  /** Loads a page, and with `keepsRest` those after it. Resolves with `false` if the first of them fails. */
  async function load(index: number, thisLoad: PageLoad = {}): Promise<false | void> {
    const { start, keepsRest, attempt = 1 } = thisLoad;
    // `quietly` does not last beyond an `await`, so it is applied again to the pages that follow.
    const goOn = mayTell() ? load : (...next: Parameters<typeof load>) => quietly(() => load(...next));
    pending = thisLoad;
    const page = await fetchAt(index, state.rows.slice(0, start)).catch(reportError);
    if (thisLoad !== pending) return;
    pending = undefined;
    if (!page) {
      show({ ...AT_REST, hasFailed: true });
      return false;
    }

    const { rows: arrived = [], total } = page;
    // Read again, as rows may have changed during the request.
    const before = state.rows.slice(0, start);
    const loaded = withoutRepeats([...before, ...arrived], keyOf);
    const hasNothingNew = loaded.length === before.length;
    const isRepeating = hasNothingNew && attempt === MAX_PAGES_WITHOUT_NEW_ROWS;
    const isEnd = isRepeating || isLastPage(page, index * pageSize, pageSize);
    // A list without listeners is not on screen, so it has no scroll position to keep.
    const behind = keepsRest && !isEnd && listeners.size ? rowsBehind(loaded, state.rows, keyOf) : [];
    const rows = withoutRepeats([...loaded, ...behind], keyOf);
    // The rows behind still end the list, unless the total has changed.
    const shown = { ...AT_REST, rows, total, isEnd: behind.length ? state.isEnd && total === state.total : isEnd };
    if (behind.length) {
      // Rows may have been deleted from pages that are not loaded again, so `loadMore` begins one page earlier.
      removedRows ||= 1;
      if (index + 1 < Math.min(loadedPages, MAX_RELOADED_PAGES)) {
        show(shown);
        await goOn(index + 1, { start: loaded.length, keepsRest });
        return;
      }
      // New rows at the top make the list longer than its pages: without this, `loadMore` would begin among known rows.
      const rowsInPage = Math.max(pageSize, loaded.length / (index + 1));
      loadedPages = Math.max(loadedPages, Math.floor(rows.length / rowsInPage));
    } else {
      loadedPages = index + 1;
      removedRows = 0;
      if (hasNothingNew && !isEnd) return goOn(loadedPages, { start, attempt: attempt + 1 });
    }
    // A list whose length changes calls `loadMore` by itself.
    const loadsNextPage = wantsMore && rows.length === state.rows.length;
    wantsMore = false;
    show(shown);
    if (loadsNextPage) loadMore();
  }

  function restart(indicators: Partial<PagerState<Item>>, keepsRest = false) {
    wantsMore ||= state.isLoadingMore;
    show({ isLoading: !loadedPages || !state.rows.length, isLoadingMore: false, hasFailed: false, ...indicators });
    return load(refreshesOnward && state.rows.length ? loadedPages : 0, { start: 0, keepsRest });
  }

  /**
   * Loads the pages on show again without a spinner. Each replaces its own rows, so that the user keeps their place; a
   * page that fails leaves them as they are.
   */
  const loadAgain = () => restart({}, loadedPages > 1 && !refreshesOnward);
  /** Like `loadAgain`, but hides errors once a page has loaded. */
  const reload = () => (loadedPages ? quietly(loadAgain) : loadAgain());

  function loadMore() {
    if (!loadedPages) return;
    if (pending) wantsMore ||= !state.isLoadingMore;
    else if (!state.isEnd) {
      show({ isLoading: !state.rows.length, isLoadingMore: true, hasFailed: false });
      loadNext();
    }
  }

  function loadNext() {
    // Rows deleted at the service move later rows to earlier pages, so the affected pages are loaded again.
    const reloadedPages = Math.min(Math.ceil(removedRows / pageSize), loadedPages);
    // Reloaded pages may hold no new rows, so they do not count towards the end of the list.
    load(loadedPages - reloadedPages, { attempt: 1 - reloadedPages });
  }

  /** To be called after a deletion at the service, also of rows still on show, or the next page would skip rows. */
  function noteRemoved(count = 1) {
    removedRows += count;
    if (state.isLoadingMore) quietly(loadNext);
    // The pending answer may still hold the deleted row, or lack the one that has taken its place.
    else if (pending) reload();
  }

  /** Changes the loaded rows, for example to add a comment. Rows missing from the result count as deleted. */
  function setRows(change: (rows: readonly Item[]) => readonly Item[]) {
    const before = state.rows;
    show({ rows: withoutRepeats(change(before), keyOf) });
    if (state.rows.length < before.length) noteRemoved(before.length - state.rows.length);
    // The deletion that has emptied the list has succeeded, and an error would cover its message.
    if (!state.rows.length) quietly(loadMore);
  }

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Replaces the request function, since each render of the screen creates a new one. */
    setFetchPage(next: FetchPage<Item>) {
      fetchPage = next;
    },
    reload,
    refresh: () => restart({ refreshing: true }),
    loadMore,
    retry() {
      if (!state.hasFailed) return;
      if (loadedPages && !state.isEnd) loadMore();
      else loadAgain();
    },
    noteRemoved,
    setRows,
    updateRows(matches: (row: Item) => boolean, change: (row: Item) => Item) {
      setRows((rows) => rows.map((row) => (matches(row) ? change(row) : row)));
    },
    removeRows(matches: (row: Item) => boolean) {
      setRows((rows) => rows.filter((row) => !matches(row)));
    },
  };
}

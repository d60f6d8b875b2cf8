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
  /** Rows are being loaded, and the list shows none yet, or only those of `initData`. */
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
  /** Number of pages, this one included, that may come without a new row before the list ends. */
  pagesToTry?: number;
}

/** Loads the rows of one query page by page. Only the answer of the newest request counts. */
export function createPager<Item>(
  fetchPage: FetchPage<Item>,
  { initData = [], pageSize = 10, pageNo: firstPage = 1, refreshesOnward = false, keyOf }: PagerOptions<Item>,
) {
  const listeners = new Set<() => void>();
  let state: PagerState<Item> = { ...AT_REST, rows: initData, isEnd: false, isLoading: true };
  /** Index of the page that follows the rows on show; 0 until a page has loaded. */
  let nextPage = 0;
  /** Number of rows that may have moved up to pages loaded before, as others were deleted at the service. */
  let movedRows = 0;
  /** The newest request; `undefined` when none is pending. */
  let pending: Promise<Page<Item>> | undefined;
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

  /** Shows the rows when no other page follows by itself. */
  function finish(change: Pick<PagerState<Item>, 'rows' | 'total' | 'isEnd'>) {
    // A list whose length changes calls `loadMore` by itself.
    const loadsNextPage = wantsMore && change.rows.length === state.rows.length;
    wantsMore = false;
    show({ ...AT_REST, ...change });
    if (loadsNextPage) loadMore();
  }

  /**
   * Loads a page, and with `keepsRest` those after it. Resolves with `false` if the first of them fails; one
   * that a newer request has replaced does not count.
   */
  async function load(index: number, options: PageLoad = {}): Promise<false | void> {
    const { start, keepsRest, pagesToTry = MAX_PAGES_WITHOUT_NEW_ROWS } = options;
    // `quietly` does not last beyond an `await`, so it is applied again to the pages that follow.
    const goOn = mayTell() ? load : (...next: Parameters<typeof load>) => quietly(() => load(...next));
    const request = fetchAt(index, state.rows.slice(0, start));
    pending = request;
    const page = await request.catch(reportError);
    if (request !== pending) return;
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
    const isLast = (hasNothingNew && pagesToTry === 1) || isLastPage(page, index * pageSize, pageSize);
    // A list without listeners is not on screen, so it has no scroll position to keep.
    const behind = keepsRest && !isLast && listeners.size ? rowsBehind(loaded, state.rows, keyOf) : [];
    if (!behind.length) {
      nextPage = index + 1;
      movedRows = 0;
      if (hasNothingNew && !isLast) return goOn(nextPage, { start, pagesToTry: pagesToTry - 1 });
      return finish({ rows: loaded, total, isEnd: isLast });
    }

    const rows = withoutRepeats([...loaded, ...behind], keyOf);
    // The rows behind still end the list, unless the total has changed.
    const isEnd = state.isEnd && total === state.total;
    // Rows may have been deleted from pages that are not loaded again, so `loadMore` begins one page earlier.
    movedRows ||= 1;
    if (index + 1 < Math.min(nextPage, MAX_RELOADED_PAGES)) {
      show({ ...AT_REST, rows, total, isEnd });
      await goOn(index + 1, { start: loaded.length, keepsRest });
      return;
    }
    // New rows push known ones to later pages, so the next page is further on. A service's pages may exceed `pageSize`.
    const rowsInPage = Math.max(pageSize, loaded.length / (index + 1));
    nextPage = Math.max(nextPage, Math.floor(rows.length / rowsInPage));
    finish({ rows, total, isEnd });
  }

  function restart(indicators: Partial<PagerState<Item>>, keepsRest = false) {
    wantsMore ||= state.isLoadingMore;
    show({ isLoading: !nextPage || !state.rows.length, isLoadingMore: false, hasFailed: false, ...indicators });
    return load(refreshesOnward && state.rows.length ? nextPage : 0, { start: 0, keepsRest });
  }

  /**
   * Loads the pages on show again without a spinner. Each replaces its own rows, so that the user keeps their place; a
   * page that fails leaves them as they are.
   */
  const loadAgain = () => restart({}, nextPage > 1 && !refreshesOnward);
  /** Like `loadAgain`, but hides errors once a page has loaded. */
  const reload = () => (nextPage ? quietly(loadAgain) : loadAgain());

  function loadMore() {
    if (!nextPage) return;
    if (pending) wantsMore ||= !state.isLoadingMore;
    else if (!state.isEnd) {
      show({ isLoading: !state.rows.length, isLoadingMore: true, hasFailed: false });
      loadNext();
    }
  }

  function loadNext() {
    const reloadedPages = Math.min(Math.ceil(movedRows / pageSize), nextPage);
    // Reloaded pages may hold no new rows, so they do not count towards the end of the list.
    load(nextPage - reloadedPages, { pagesToTry: reloadedPages + MAX_PAGES_WITHOUT_NEW_ROWS });
  }

  /** To be called after a deletion at the service, also of rows still on show, or the next page would skip rows. */
  function noteRemoved(count = 1) {
    movedRows += count;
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
    /** After any failure, even of a refresh, loads the next page. Reloads if none has loaded yet, or none is left. */
    retry() {
      if (!state.hasFailed) return;
      if (nextPage && !state.isEnd) loadMore();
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

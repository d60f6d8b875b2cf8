import { ignoreError } from '#/platform/ignoreError';
import { sentLength } from '../text/sentLength';

export interface PageRequest {
  query: { pageNo: number; pageSize: number };
}

/** A page that knows more about the end than its length tells: the service's total, or the end itself. */
interface Page<Item> {
  rows: readonly Item[] | undefined;
  /** The service's own list, where `rows` were picked or made from it. */
  sent?: readonly unknown[];
  total?: number;
  isEnd?: boolean;
}

/** Bare rows end the list when they are fewer than a page holds; none at all count as an empty page. */
type PageAnswer<Item> = readonly Item[] | Page<Item> | undefined;

/** Gives a page, and rejects when it cannot. `before` are the rows that it will follow, for services that page by id. */
export type FetchPage<Item> = (
  request: PageRequest,
  before: readonly Item[],
) => PageAnswer<Item> | Promise<PageAnswer<Item>>;

export interface PagerOptions<Item> {
  /** Shown until the first page arrives. */
  initData?: readonly Item[];
  pageSize?: number;
  /** Number of the first page. */
  pageNo?: number;
  /** The first page loads under the pull-to-refresh spinner. */
  refreshing?: boolean;
  /**
   * A row that comes again, after a refresh or from a page that has moved, is shown once. Nothing for rows that the
   * service gives no identity.
   */
  keyOf: (row: Item) => string | number | undefined;
}

export interface PagerState<Item> {
  rows: readonly Item[];
  /** What the service said last about the length of the whole list. */
  total?: number;
  isEnd: boolean;
  /** The first page is awaited. */
  isLoading: boolean;
  refreshing: boolean;
  isLoadingMore: boolean;
  /** The last request failed. */
  hasFailed: boolean;
}

/** So many pages in a row without a new row end the list: a service may repeat itself for ever. */
const FRUITLESS_PAGES = 3;

const AT_REST = { isLoading: false, refreshing: false, isLoadingMore: false, hasFailed: false };

const toPage = <Item>(answer: PageAnswer<Item>): Page<Item> => (answer && 'rows' in answer ? answer : { rows: answer });

function withoutRepeats<Item>(rows: readonly Item[], keyOf: PagerOptions<Item>['keyOf']) {
  const seen = new Set<string | number>();
  return rows.filter((row) => {
    const key = keyOf(row);
    return key === undefined || (!seen.has(key) && seen.add(key));
  });
}

/** Loads the rows of one query page by page. Only the newest request counts. */
export function createPager<Item>(
  fetchPage: FetchPage<Item>,
  { initData = [], pageSize = 10, pageNo: firstPage = 1, refreshing = false, keyOf }: PagerOptions<Item>,
) {
  const listeners = new Set<() => void>();
  let state: PagerState<Item> = { ...AT_REST, rows: initData, isEnd: false, isLoading: true, refreshing };
  let loadedPages = 0;
  let removedRows = 0;
  let newest: object | undefined;
  /** The list reports its end once for each length, so a wish that met a refresh must not get lost. */
  let wantsMore = false;

  function show(change: Partial<PagerState<Item>>) {
    state = { ...state, ...change };
    listeners.forEach((listener) => listener());
  }

  async function ask(index: number) {
    const query = { pageNo: firstPage + index, pageSize };
    return toPage(await fetchPage({ query }, index ? state.rows : []));
  }

  async function load(index: number, { isFresh = false, attempt = 1 } = {}): Promise<void> {
    const request = (newest = {});
    const page = await ask(index).catch(ignoreError);
    if (request !== newest) return;
    newest = undefined;
    if (!page) return show({ ...AT_REST, hasFailed: true });

    const { rows: arrived = [], sent = arrived, total } = page;
    const count = sentLength(sent);
    const before = isFresh ? [] : state.rows;
    const rows = withoutRepeats([...before, ...arrived], keyOf);
    const isLast = total ? !count || index * pageSize + count >= total : count < pageSize;
    const isFruitless = rows.length === before.length;
    const isEnd = (page.isEnd ?? isLast) || (isFruitless && attempt === FRUITLESS_PAGES);
    const goesOn = wantsMore && rows.length === state.rows.length;
    loadedPages = index + 1;
    removedRows = 0;
    wantsMore = false;
    if (isFruitless && !isEnd) return load(loadedPages, { isFresh, attempt: attempt + 1 });
    show({ ...AT_REST, rows, total, isEnd });
    if (goesOn) loadMore();
  }

  function restart(signs: Partial<PagerState<Item>>) {
    wantsMore = state.isLoadingMore;
    show({ isLoading: !loadedPages || !state.rows.length, isLoadingMore: false, hasFailed: false, ...signs });
    return load(0, { isFresh: true });
  }

  /** Loads the first page again without the spinner. The rows stay until it has come, and when it fails. */
  const reload = () => restart({});

  function loadMore() {
    if (newest) wantsMore ||= !state.isLoadingMore && loadedPages > 0;
    if (newest || state.isEnd || !loadedPages) return;
    show({ isLoading: !state.rows.length, isLoadingMore: true, hasFailed: false });
    loadNext();
  }

  function loadNext() {
    // Rows that were deleted let later ones move up into pages that are loaded already.
    const stepsBack = Math.ceil(removedRows / pageSize);
    const index = Math.max(loadedPages - stepsBack, 0);
    // Pages that are read a second time may well bring nothing new.
    load(index, { attempt: 1 - (loadedPages - index) });
  }

  /** The service has taken rows off its list, whether they stay on show or not. The next page then skips none. */
  function noteRemoved(count = 1) {
    removedRows += count;
    if (state.isLoadingMore) loadNext();
  }

  /** Changes the rows in place, to add one of the user's own for example. Those that go count as deleted. */
  function setRows(change: (rows: readonly Item[]) => readonly Item[]) {
    const before = state.rows;
    show({ rows: withoutRepeats(change(before), keyOf) });
    if (state.rows.length < before.length) noteRemoved(before.length - state.rows.length);
    if (!state.rows.length) loadMore();
  }

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Takes the screen's newest function. */
    setFetchPage(next: FetchPage<Item>) {
      fetchPage = next;
    },
    reload,
    refresh: () => restart({ refreshing: true }),
    loadMore,
    /** Asks again for what failed. */
    retry() {
      if (!state.hasFailed) return;
      if (loadedPages && !state.isEnd) loadMore();
      else reload();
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

export interface PageRequest {
  query: { pageNo: number; pageSize: number };
}

/** Gives the rows of a page, at once or later. */
export type FetchPage<Item> = (request: PageRequest) => readonly Item[] | Promise<readonly Item[]>;

export interface PagerOptions<Item> {
  /** Shown until the first page arrives. */
  initData?: readonly Item[];
  pageSize?: number;
  /** Number of the first page. */
  pageNo?: number;
  refreshing?: boolean;
}

interface Pages<Item> {
  list: readonly Item[];
  isEnd: boolean;
  refreshing: boolean;
  isLoadingMore: boolean;
  /** Until the first request has ended nobody knows whether there are any rows. */
  isKnown: boolean;
}

/** Loads a list page by page, one request at a time. */
export function createPager<Item>(
  fetchPage: FetchPage<Item>,
  { initData = [], pageSize = 10, pageNo: firstPage = 1, refreshing = false }: PagerOptions<Item>,
) {
  const listeners = new Set<() => void>();
  let state: Pages<Item> = { list: initData, isEnd: false, refreshing, isLoadingMore: false, isKnown: false };
  let pages: (readonly Item[])[] = [];
  let isLoading = false;
  let isOutdated = false;

  function show(change: Partial<Pages<Item>>) {
    state = { ...state, ...change };
    listeners.forEach((listener) => listener());
  }

  /** Loads the page at an index. One that was there before takes the place of its old rows. */
  async function load(index: number) {
    isLoading = true;
    const rows = await ask(index);
    isLoading = false;
    if (isOutdated) {
      isOutdated = false;
      return load(0);
    }
    if (rows) {
      pages = [...pages.slice(0, index), rows];
      show({ list: pages.flat(), isEnd: rows.length < pageSize });
    }
    show({ refreshing: false, isLoadingMore: false, isKnown: true });
  }

  async function ask(index: number) {
    try {
      const rows = await fetchPage({ query: { pageNo: firstPage + index, pageSize } });
      if (Array.isArray(rows)) return rows;
    } catch {
      return undefined;
    }
    // Nobody handles this: it tells whoever wrote the function.
    void Promise.reject(new Error('request result is not array'));
    return undefined;
  }

  /** Begins again with the first page. An answer under way belongs to the old list and is dropped. */
  function restart() {
    if (isLoading) isOutdated = true;
    else load(0);
  }

  return {
    /** Takes the screen's newest function, which knows its newest filters. Pages cut otherwise begin anew. */
    update(next: FetchPage<Item>, { pageSize: newSize = 10, pageNo: newFirst = 1 }: PagerOptions<Item>) {
      fetchPage = next;
      if (newSize === pageSize && newFirst === firstPage) return;
      pageSize = newSize;
      firstPage = newFirst;
      restart();
    },
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    restart,
    refresh() {
      show({ refreshing: true });
      restart();
    },
    /** Asks for the newest page once more. */
    reload() {
      if (!isLoading) load(Math.max(pages.length - 1, 0));
    },
    loadMore() {
      if (isLoading || state.isEnd || state.refreshing) return;
      show({ isLoadingMore: true });
      load(pages.length);
    },
  };
}

import type { MainCounts } from '#/net/contract/call';
import { session } from '#/net/session';
import { useViewer } from '#/store/logins';
import { useAppDispatch } from '#/store/store';
import { useInfinityList } from '#/loading';
import { sentLength } from '#/utils/text/sentLength';
import type { FeedItem } from '../feedItem';
import { storeFeedItems } from '../storeFeedItems';

export interface FeedPage<Row> {
  rows: Row[];
  isEnd: boolean;
}

/** Turns an answer into a page. An empty one ends the feed, whatever the service says about the number of pages. */
export const feedPage = <Sent, Row>(
  sent: Sent[] = [],
  toRows: (sent: Sent[]) => Row[],
  pageNo: number,
  { TotalPage }: Partial<MainCounts>,
): FeedPage<Row> => ({
  rows: toRows(sent),
  isEnd: !sentLength(sent) || (!!TotalPage && pageNo >= TotalPage),
});

interface Options<Row> {
  keyOf: (row: Row) => string;
  key?: unknown;
  enabled?: boolean;
}

const isFeedItem = (row: object): row is FeedItem => 'shortPlay' in row;

/** Loads the records of a `VideoPager`, and puts their likes, comment totals and follows into the store. */
export function useFeedList<Row extends object>(
  fetchPage: (pageNo: number) => Promise<FeedPage<Row>>,
  { keyOf, key, enabled }: Options<Row>,
) {
  const dispatch = useAppDispatch();
  const list = useInfinityList(
    async ({ query }) => {
      const asker = session.getToken();
      const page = await fetchPage(query.pageNo);
      // The user has signed in meanwhile: the visitor's "not liked" must not become theirs.
      if (session.getToken() === asker) dispatch(storeFeedItems((page.rows as object[]).filter(isFeedItem)));
      return page;
    },
    { key: [key, useViewer()], keyOf, enabled },
  );
  return {
    rows: list.rows,
    keyOf,
    isLoading: list.isLoading || list.refreshing,
    refreshing: list.refreshing,
    hasFailed: list.hasFailed,
    isEnd: list.isEnd,
    onEndReached: list.loadMore,
    onRefresh: list.refresh,
    onRetry: list.retry,
    append: (more: Row[]) => list.setRows((rows) => [...rows, ...more]),
  };
}

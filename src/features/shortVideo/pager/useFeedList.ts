import type { MainCounts } from '#/net/contract/call';
import { session } from '#/net/session';
import { useAppDispatch } from '#/store/store';
import { useInfinityList } from '#/utils/loading/requests';
import { sentLength } from '#/utils/text/sentLength';
import type { FeedItem } from '../feedItem';
import { storeFeedItems } from '../storeFeedItems';
import { useViewer } from './useViewer';

export interface FeedPage<Row> {
  rows: Row[];
  isEnd: boolean;
}

/** The service's list as a page; an empty one ends the feed whatever the service counts. */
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

/** The records of a `VideoPager`, page by page. Each page tells the store its likes, comment totals and follows. */
export function useFeedList<Row extends object>(
  fetchPage: (pageNo: number) => Promise<FeedPage<Row>>,
  { keyOf, key, enabled }: Options<Row>,
) {
  const dispatch = useAppDispatch();
  const list = useInfinityList(
    async ({ query }) => {
      const asker = session.getToken();
      const page = await fetchPage(query.pageNo);
      // A visitor's "not liked" would stay for good with the user who has signed in meanwhile.
      if (session.getToken() === asker) dispatch(storeFeedItems((page.rows as object[]).filter(isFeedItem)));
      return page;
    },
    { key: [key, useViewer()], keyOf, enabled },
  );
  return {
    rows: list.rows,
    keyOf,
    isLoading: list.isLoading || list.refreshing,
    hasFailed: list.hasFailed,
    isEnd: list.isEnd,
    onEndReached: list.loadMore,
    onRefresh: list.refresh,
    onRetry: list.retry,
    append: (more: Row[]) => list.setRows((rows) => [...rows, ...more]),
  };
}

import type { MainCounts } from '#/net/contract/call';
import { useViewer } from '#/store/logins';
import { useInfinityList } from '#/loading';
import { sentLength } from '#/utils/text/sentLength';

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

/** Loads the records of a `VideoPager`. */
export function useFeedList<Row extends object>(
  fetchPage: (pageNo: number) => Promise<FeedPage<Row>>,
  { keyOf, key, enabled }: Options<Row>,
) {
  const list = useInfinityList(({ query }) => fetchPage(query.pageNo), { key: [key, useViewer()], keyOf, enabled });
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

import { useInfinityList } from '#/loading';
import type { MainCounts } from '#/net/contract/call';
import { useViewer } from '#/store/logins';
import { sentLength } from '#/utils/text/sentLength';

export interface FeedPage<Row> {
  rows: Row[];
  isEnd: boolean;
}

/** Converts an answer to a page of the feed. An empty page ends the feed, even if the service reports more pages. */
export const feedPage = <Sent, Row>(
  sent: Sent[] = [],
  toRows: (sent: Sent[]) => Row[],
  pageNo: number,
  { TotalPage }: MainCounts,
): FeedPage<Row> => ({
  rows: toRows(sent),
  isEnd: !sentLength(sent) || (!!TotalPage && pageNo >= TotalPage),
});

interface Options<Row> {
  keyOf: (row: Row) => string;
  key?: unknown;
  enabled?: boolean;
}

/** Loads the rows of a `VideoPager` page by page. */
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
    updateRows: list.updateRows,
  };
}

import { isLandscape, useFeedList } from '#/features/shortVideo';
import { useIsFull } from '#/store/selectors';
import { getVideoData, isRoom, rowKey } from './feedSources';
import { useFeedStart } from './useFeedStart';

/** The videos of one tab. In full screen, only landscape videos are shown, and further ones are added to the feed. */
export function useFeed(kind: number, isActive: boolean) {
  const isFull = useIsFull() && isActive;
  const { key, enabled } = useFeedStart(isActive);
  const feed = useFeedList((pageNo) => getVideoData(kind, pageNo, 0), { keyOf: rowKey, key, enabled });

  async function loadLandscapes(pageNo: number) {
    const page = await getVideoData(kind, pageNo, 1);
    const known = new Set(feed.rows.map(rowKey));
    const rows = page.rows.filter((row) => !known.has(rowKey(row)));
    feed.append(rows);
    return { ...page, rows };
  }
  const landscapes = useFeedList(loadLandscapes, { keyOf: rowKey, key, enabled: isFull });

  if (!isFull) return feed;
  return {
    ...landscapes,
    rows: feed.rows.filter((row) => !isRoom(row) && isLandscape(row)),
    isLoading: feed.isLoading,
    onRefresh: undefined,
  };
}

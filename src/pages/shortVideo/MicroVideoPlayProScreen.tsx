import { useRef } from 'react';
import {
  type FeedItem,
  feedKey,
  type FeedPage,
  getListedVideos,
  getRecommendedVideos,
  PagerScreen,
  useFeedList,
} from '#/features/shortVideo';
import { useParams } from '#/navigation';
import { getItemsLockOrder } from '#/net/endpoints/items';

/** The short videos of an author's list, opened at the selected one. With `isRecommend`, recommendations follow. */
export default function MicroVideoPlayProScreen() {
  const { userId, index, itemId, body, isRecommend, recommendPageSize = 8, poster } = useParams('MicroVideoPlayPro');
  const loadedPages = body.Offset || 1;
  const Limit = body.Limit || 10;
  const isRefreshed = useRef(false);

  /** The first page holds all `loadedPages` of the previous screen's list; further pages continue after them. */
  async function getPage(pageNo: number): Promise<FeedPage<FeedItem>> {
    if (pageNo === 1) return getFirstPage();
    const Offset = loadedPages + pageNo - 1;
    if (isRecommend) return getRecommendedVideos({ Offset, Limit: recommendPageSize });
    return getListedVideos({ ...body, Offset, Limit }, getItemsLockOrder);
  }

  async function getFirstPage() {
    const request = { ...body, Offset: 1, Limit: loadedPages * Limit };
    // A refresh loads the current order, perhaps without the selected video. Further pages keep the fixed order.
    if (isRefreshed.current) return getListedVideos(request);
    const first = await getListedVideos(request, getItemsLockOrder);
    if (!itemId || first.isEnd || first.rows.some(({ id }) => id === itemId)) return first;
    // New videos have pushed the selected one onto the next page. The list loads that again later, and drops repeats.
    const next = await getPage(2);
    return { ...next, rows: [...first.rows, ...next.rows] };
  }

  const list = useFeedList<FeedItem>(getPage, { keyOf: feedKey, key: [body, index] });
  function onRefresh() {
    isRefreshed.current = true;
    list.onRefresh();
  }

  const found = list.rows.findIndex(({ id }) => id === itemId);
  const start = found < 0 ? index : found;
  return <PagerScreen list={{ ...list, poster, start, onRefresh }} userId={userId} onReload={onRefresh} />;
}

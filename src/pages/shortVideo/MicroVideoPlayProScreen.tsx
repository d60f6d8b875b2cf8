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
import { getItems, getItemsLockOrder } from '#/net/endpoints/items';

/** The short videos of one author, starting with the selected one. */
export default function MicroVideoPlayProScreen() {
  const { userId, index, itemId, body, isRecommend, recommendPageSize = 8, poster } = useParams('MicroVideoPlayPro');
  const callerPages = body.Offset || 1;
  const Limit = body.Limit || 10;
  const isRefreshed = useRef(false);

  /** The first page repeats everything that the previous screen has loaded; further pages continue after it. */
  async function getPage(pageNo: number): Promise<FeedPage<FeedItem>> {
    if (pageNo === 1) return getFirstPage();
    const Offset = callerPages + pageNo - 1;
    if (isRecommend) return getRecommendedVideos({ Offset, Limit: recommendPageSize });
    return getListedVideos({ ...body, Offset, Limit }, getItemsLockOrder);
  }

  async function getFirstPage() {
    const request = isRefreshed.current ? getItems : getItemsLockOrder;
    const first = await getListedVideos({ ...body, Offset: 1, Limit: callerPages * Limit }, request);
    const holdsSelected = !itemId || first.rows.some(({ id }) => id === itemId);
    // After a refresh, the selected video need not be there.
    if (holdsSelected || first.isEnd || isRefreshed.current) return first;
    // New videos have pushed the selected one onto the next page.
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

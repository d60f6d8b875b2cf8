import { useRef } from 'react';
import {
  type FeedItem,
  feedKey,
  getListedVideos,
  getRecommendedVideos,
  PagerScreen,
  useFeedList,
} from '#/features/shortVideo';
import { useParams } from '#/navigation';
import { getItems, getItemsLockOrder } from '#/net/endpoints/items';

/** The short videos of one author, starting with the selected one. */
export default function MicroVideoPlayProScreen() {
  const { userId, index, body, isRecommend, recommendPageSize = 8, poster } = useParams('MicroVideoPlayPro');
  const callerPages = body.Offset || 1;
  const Limit = body.Limit || 10;
  const isRefreshed = useRef(false);

  /** The first page repeats everything that the previous screen has loaded; further pages continue after it. */
  function getPage(pageNo: number) {
    const Offset = callerPages + pageNo - 1;
    if (pageNo === 1) {
      const request = isRefreshed.current ? getItems : getItemsLockOrder;
      return getListedVideos({ ...body, Offset: 1, Limit: callerPages * Limit }, request);
    }
    if (isRecommend) return getRecommendedVideos({ Offset, Limit: recommendPageSize });
    return getListedVideos({ ...body, Offset, Limit }, getItemsLockOrder);
  }

  const list = useFeedList<FeedItem>(getPage, { keyOf: feedKey, key: [body, index] });
  function onRefresh() {
    isRefreshed.current = true;
    list.onRefresh();
  }

  return (
    <PagerScreen list={{ ...list, poster, start: index, onRefresh }} itemProps={{ userId }} onReload={onRefresh} />
  );
}

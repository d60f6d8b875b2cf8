import { useState } from 'react';
import { type FeedItem, feedKey, getAppointAttrData } from '../feedItem';
import { getListedVideos, getRecommendedVideos } from '../microVideos';
import type { MicroVideoPlayOptions } from '../onViewMicroVideoPlay';
import { LOAD_AHEAD } from '../pager/Pages';
import { useFeedList } from '../pager/useFeedList';

function getNextVideos({ isRecommend, userId, title }: MicroVideoPlayOptions, Offset: number) {
  if (isRecommend) return getRecommendedVideos({ Offset, Limit: 8 });
  const UserIDs = userId ? [userId] : [];
  const Conditions = { CategoryType: 1, SortType: 1, CategoryKind: 2, Status: 2, UserIDs, Title: title };
  return getListedVideos({ Offset, Limit: 5, Conditions });
}

/** The tapped video, and the next ones once `isReady` is true. A successful refresh removes the tapped one. */
export function useMicroVideos(options: MicroVideoPlayOptions, isReady = true) {
  const { item, isOne } = options;
  const [tapped, setTapped] = useState<FeedItem[]>(() => ('ID' in item ? getAppointAttrData([item]) : [item]));
  const list = useFeedList<FeedItem>((pageNo) => getNextVideos(options, pageNo), {
    keyOf: feedKey,
    enabled: isReady && !isOne,
  });
  const [isRefreshing, setRefreshing] = useState(false);
  if (isRefreshing && !list.isLoading) {
    setRefreshing(false);
    if (!list.hasFailed) setTapped([]);
  }

  if (isOne) return { rows: tapped, keyOf: feedKey, onRefresh: undefined };
  return {
    ...list,
    rows: [...tapped, ...list.rows.filter(({ id }) => id !== tapped[0]?.id)],
    isLoading: list.isLoading && (isRefreshing || !tapped.length),
    // One more for the tapped video, as this extra row would delay the request for the next page.
    loadAhead: LOAD_AHEAD + tapped.length,
    onRefresh() {
      setRefreshing(true);
      list.onRefresh();
    },
  };
}

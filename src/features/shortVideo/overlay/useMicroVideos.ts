import { useState } from 'react';
import { type FeedItem, feedKey, getAppointAttrData } from '../feedItem';
import { getListedVideos, getRecommendedVideos } from '../microVideos';
import type { MicroVideoPlayOptions } from '../onViewMicroVideoPlay';
import { useFeedList } from '../pager/useFeedList';

function getFollowingVideos({ isRecommend, userId, title }: MicroVideoPlayOptions, Offset: number) {
  if (isRecommend) return getRecommendedVideos({ Offset, Limit: 8 });
  const UserIDs = userId ? [userId] : [];
  const Conditions = { CategoryType: 1, SortType: 1, CategoryKind: 2, Status: 2, UserIDs, Title: title };
  return getListedVideos({ Offset, Limit: 5, Conditions });
}

/**
 * Loads the tapped video and the following ones, which are requested once `isReady` is true. A successful refresh
 * removes the tapped one.
 */
export function useMicroVideos(options: MicroVideoPlayOptions, isReady = true) {
  const { item, isOne } = options;
  const [tapped, setTapped] = useState<FeedItem[]>(() => ('ID' in item ? getAppointAttrData([item]) : [item]));
  const list = useFeedList<FeedItem>((pageNo) => getFollowingVideos(options, pageNo), {
    keyOf: feedKey,
    enabled: isReady && !isOne,
  });
  const [isPulled, setPulled] = useState(false);
  if (isPulled && !list.isLoading) {
    setPulled(false);
    if (!list.hasFailed) setTapped([]);
  }

  if (isOne) return { rows: tapped, keyOf: feedKey, onRefresh: undefined };
  return {
    ...list,
    rows: [...tapped, ...list.rows.filter(({ id }) => id !== tapped[0]?.id)],
    isLoading: list.isLoading && (isPulled || !tapped.length),
    loadAhead: 3 + tapped.length,
    onRefresh() {
      setPulled(true);
      list.onRefresh();
    },
  };
}

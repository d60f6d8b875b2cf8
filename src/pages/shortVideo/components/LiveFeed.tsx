import { useEffect } from 'react';
import { LiveCover } from '#/features/liveRoom';
import { useFeedList, VideoPager } from '#/features/shortVideo';
import { setLiveTaskStatus } from '#/features/tasks';
import { useIsLogin } from '#/store/logins';
import { getMainRoom, getShopRoom, rowKey } from '../feedSources';
import { useFeedStart, useRefill } from '../useFeedStart';
import type { FeedProps } from './ShortVideo';

/** The feed of live rooms: those of the main service, followed by those of the shop service. */
export function LiveFeed({ isActive, mayPlay }: FeedProps) {
  const isLogin = useIsLogin();
  const options = { keyOf: rowKey, ...useFeedStart(isActive) };
  const main = useFeedList(getMainRoom, options);
  const shop = useFeedList(getShopRoom, options);
  const lists = [main, shop];

  useEffect(() => {
    if (isActive && isLogin) setLiveTaskStatus();
  }, [isActive, isLogin]);

  // While the main list still grows, its new rooms would push the shop's down. After a failure the shop's are shown, but
  // a retry hides them again, and moves whoever watches one to the first room.
  const showsShop = main.isEnd || main.hasFailed;
  const feed = {
    rows: showsShop ? [...main.rows, ...shop.rows] : main.rows,
    isLoading: lists.some(({ isLoading }) => isLoading),
    hasFailed: lists.some(({ hasFailed }) => hasFailed),
    isEnd: lists.every(({ isEnd }) => isEnd),
    onEndReached: showsShop ? shop.onEndReached : main.onEndReached,
    onRefresh: () => lists.forEach((list) => list.onRefresh()),
    onRetry: () => lists.forEach((list) => list.onRetry()),
  };
  useRefill(isActive, feed);

  return (
    <VideoPager
      {...feed}
      keyOf={rowKey}
      loadAhead={2}
      endsWhenEmpty
      // A hidden tab keeps only its current page.
      renderPage={(room, { height, isCurrent }) =>
        (isActive || isCurrent) && (
          <LiveCover
            item={room}
            height={height}
            isActive={isActive}
            isPlay={mayPlay && isCurrent}
            refreshing={lists.some(({ refreshing }) => refreshing)}
          />
        )
      }
    />
  );
}

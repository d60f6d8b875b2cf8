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
  const lists = [useFeedList(getMainRoom, options), useFeedList(getShopRoom, options)];

  useEffect(() => {
    if (isActive && isLogin) setLiveTaskStatus();
  }, [isActive, isLogin]);

  // The second list is shown only after the first is complete; otherwise, new rooms would push it down.
  const unfinished = lists.findIndex(({ isEnd, hasFailed }) => !isEnd && !hasFailed);
  const reached = unfinished < 0 ? lists : lists.slice(0, unfinished + 1);
  const refreshing = lists.some((list) => list.refreshing);
  const feed = {
    rows: reached.flatMap(({ rows }) => rows),
    isLoading: lists.some(({ isLoading }) => isLoading),
    onRefresh: () => lists.forEach((list) => list.onRefresh()),
  };
  useRefill(isActive, feed);

  return (
    <VideoPager
      {...feed}
      keyOf={rowKey}
      loadAhead={2}
      hasFailed={lists.some(({ hasFailed }) => hasFailed)}
      isEnd={lists.every(({ isEnd }) => isEnd)}
      endsWhenEmpty
      onEndReached={() => reached.at(-1)?.onEndReached()}
      onRetry={() => lists.forEach((list) => list.onRetry())}
      // A hidden tab keeps only its current page.
      renderPage={(room, { height, isCurrent }) =>
        (isActive || isCurrent) && (
          <LiveCover
            item={room}
            height={height}
            isActive={isActive}
            isPlay={mayPlay && isCurrent}
            refreshing={refreshing}
          />
        )
      }
    />
  );
}

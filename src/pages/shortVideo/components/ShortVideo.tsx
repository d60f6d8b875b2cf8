import { useEffect } from 'react';
import { updateEpisodes } from '#/features/episodes';
import { LiveCover } from '#/features/liveRoom';
import { getUserWalletBalance } from '#/features/payment';
import {
  classification,
  isLandscape,
  ShortVideoItem,
  type ShortVideoItemProps,
  useFeedList,
  VideoPager,
} from '#/features/shortVideo';
import { reportError } from '#/platform/reportError';
import { useIsLogin } from '#/store/logins';
import { useIsFull } from '#/store/selectors';
import { useAppDispatch } from '#/store/store';
import { ALL_VIDEOS, getVideoData, isRoom, LANDSCAPE_VIDEOS, rowKey } from '../feedSources';
import { useFeedStart, useRefill } from '../useFeedStart';

/** The videos of one tab. In full screen, only landscape videos are shown, and further ones are added to the feed. */
function useFeed(kind: number, isActive: boolean) {
  const isFull = useIsFull() && isActive;
  const { key, enabled } = useFeedStart(isActive);
  const feed = useFeedList((pageNo) => getVideoData(kind, pageNo, ALL_VIDEOS), { keyOf: rowKey, key, enabled });

  async function loadLandscapes(pageNo: number) {
    const page = await getVideoData(kind, pageNo, LANDSCAPE_VIDEOS);
    // Without the known rows: `landscapes` goes on to the next page only if this one adds nothing.
    const known = new Set(feed.rows.map(rowKey));
    const rows = page.rows.filter((row) => !known.has(rowKey(row)));
    feed.append(rows);
    return { ...page, rows };
  }
  // Only counts the pages: their rows are shown from `feed`.
  const landscapes = useFeedList(loadLandscapes, { keyOf: rowKey, key, enabled: isFull });
  const { isEnd, hasFailed, onEndReached, onRetry } = landscapes;

  if (!isFull) return feed;
  const rows = feed.rows.filter((row) => !isRoom(row) && isLandscape(row));
  // A refresh of `feed` would remove the rows that `landscapes` has added.
  return { ...feed, rows, isEnd, hasFailed, onEndReached, onRetry, onRefresh: undefined };
}

export interface FeedProps {
  /** Whether the feed's tab is selected. */
  isActive: boolean;
  mayPlay: boolean;
}

type ShortVideoProps = FeedProps & Pick<ShortVideoItemProps, 'onCommentStatus' | 'tasks'> & { categoryKind: number };

export function ShortVideo({ categoryKind, isActive, mayPlay, tasks, onCommentStatus }: ShortVideoProps) {
  const dispatch = useAppDispatch();
  const isLogin = useIsLogin();
  const feed = useFeed(categoryKind, isActive);
  useRefill(isActive, feed);

  const sellsEpisodes = categoryKind === classification.shortPlay && isLogin;
  useEffect(() => {
    if (sellsEpisodes) getUserWalletBalance({ isAction: true, dispatch, showError: false }).catch(reportError);
  }, [sellsEpisodes, dispatch]);

  return (
    <VideoPager
      {...feed}
      endsWhenEmpty
      onCommentStatus={onCommentStatus}
      renderPage={(row, page) => {
        // A hidden tab keeps only its current page.
        if (!isActive && !page.isCurrent) return null;
        if (isRoom(row)) {
          return (
            <LiveCover
              item={row}
              height={page.height}
              isActive={isActive}
              isPlay={mayPlay && page.isCurrent}
              refreshing={feed.refreshing}
            />
          );
        }
        return (
          <ShortVideoItem
            {...page}
            tasks={tasks}
            item={row}
            mayPlay={mayPlay}
            showFullSwitchButton={isLandscape(row)}
            onEpisodes={(updates) =>
              feed.updateRows(
                (other) => rowKey(other) === rowKey(row),
                (play) => ('videos' in play ? { ...play, videos: updateEpisodes(play.videos, updates) } : play),
              )
            }
          />
        );
      }}
    />
  );
}

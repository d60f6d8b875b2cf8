import { useEffect } from 'react';
import { LiveCover } from '#/features/liveRoom';
import { getUserWalletBalance } from '#/features/payment';
import {
  classification,
  ShortVideoItem,
  type ShortVideoItemProps,
  CoverPicture,
  VideoPager,
  isLandscape,
} from '#/features/shortVideo';
import { reportError } from '#/platform/reportError';
import { useIsLogin } from '#/store/logins';
import { useAppDispatch } from '#/store/store';
import { isRoom } from '../feedSources';
import { useFeed } from '../useFeed';

export interface FeedProps {
  /** Whether the feed's tab is selected. */
  isActive: boolean;
  mayPlay: boolean;
}

type ShortVideoProps = FeedProps & Pick<ShortVideoItemProps, 'onCommentStatus' | 'tasks'> & { categoryKind: number };

/** The video feed of one tab. */
export function ShortVideo({ categoryKind, isActive, mayPlay, tasks, onCommentStatus }: ShortVideoProps) {
  const dispatch = useAppDispatch();
  const isLogin = useIsLogin();
  const feed = useFeed(categoryKind, isActive);

  const sellsEpisodes = categoryKind === classification.shortPlay && isLogin;
  useEffect(() => {
    if (sellsEpisodes) getUserWalletBalance({ isAction: true, dispatch }).catch(reportError);
  }, [sellsEpisodes, dispatch]);

  return (
    <VideoPager
      {...feed}
      onCommentStatus={onCommentStatus}
      renderPage={(row, place) => {
        if (!isActive && !place.isCurrent) return null;
        if (!isRoom(row)) {
          return (
            <ShortVideoItem
              {...place}
              tasks={tasks}
              item={row}
              mayPlay={mayPlay}
              showFullSwitchButton={isLandscape(row)}
            />
          );
        }
        if (!isActive) return <CoverPicture picture={row.coverUrl} />;
        const isPlay = mayPlay && place.isCurrent;
        return <LiveCover item={row} height={place.height} isPlay={isPlay} refreshing={feed.refreshing} />;
      }}
    />
  );
}

import { useEffect } from 'react';
import { LiveCover } from './RoomPage';
import { getUserWalletBalance } from '#/features/payment';
import {
  classification,
  ShortVideoItem,
  type ShortVideoItemProps,
  useFeedList,
  VIDEO_VIEW,
  VideoPager,
} from '#/features/shortVideo';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { ignoreError } from '#/utils/ignoreError';
import { type FeedRow, getVideoData, isRoom, rowKey } from '../feedSources';
import { useFeedStart } from '../useFeedStart';
import { Still } from './Still';

export interface FeedProps {
  /** Its kind is the selected one. */
  isActive: boolean;
  mayPlay: boolean;
}

type ShortVideoProps = FeedProps & Pick<ShortVideoItemProps, 'onCommentStatus' | 'tasks'> & { kind: number };

const isLandscape = (row: FeedRow) => !isRoom(row) && !row.shortPlay && row.videoView === VIDEO_VIEW.landscape;

/** The feed of one kind of videos. In full screen it pages through its landscape videos only. */
export function ShortVideo({ kind, isActive, mayPlay, ...itemProps }: ShortVideoProps) {
  const dispatch = useAppDispatch();
  const isLogin = useAppSelector(({ authReducer }) => authReducer.isLogin);
  const isFull = useAppSelector(({ microReducer }) => microReducer.isFull) && isActive;
  const list = useFeedList((pageNo) => getVideoData(kind, pageNo, isFull ? 1 : 0), {
    keyOf: rowKey,
    ...useFeedStart(isActive),
  });

  const sellsEpisodes = kind === classification.shortPlay && isLogin;
  useEffect(() => {
    if (sellsEpisodes) getUserWalletBalance({ isAction: true, dispatch }).catch(ignoreError);
  }, [sellsEpisodes, dispatch]);

  return (
    <VideoPager
      {...list}
      rows={isFull ? list.rows.filter(isLandscape) : list.rows}
      onRefresh={isFull ? undefined : list.onRefresh}
      renderPage={(row, place) =>
        !isActive ? (
          place.isCurrent && <Still row={row} />
        ) : isRoom(row) ? (
          <LiveCover item={row} height={place.height} isPlay={mayPlay && place.isCurrent} />
        ) : (
          <ShortVideoItem
            {...place}
            {...itemProps}
            item={row}
            mayPlay={mayPlay}
            showFullSwitchButton={isLandscape(row)}
          />
        )
      }
    />
  );
}

import { useEffect, useState } from 'react';
import { useFollow, useLike } from '#/features/marks';
import { turnScreen } from '#/features/player';
import { useIsLogin } from '#/store/logins';
import { useIsFull } from '#/store/selectors';
import { toNavigate } from '#/navigation';
import { showToast } from '#/utils/toasts';
import type { Size } from '#/utils/hooks/useSize';
import { type FeedItem, isLandscape, VIDEO_VIEW } from '../feedItem';
import type { PagePlace } from '../pager/Pages';
import { ShortVideoSelectedEpisodes } from '../picker/ShortVideoSelectedEpisodes';
import { openAuthor, shareVideo } from './actions';
import { BottomBlock, Title } from './BottomBlock';
import { handleAutoPlayNext, handleUnLockAll } from './episodeActions';
import { EpisodeLines, PlayLines } from './EpisodeLines';
import { episodeAfter } from './episodeRules';
import { LockedCover } from './LockedCover';
import { PagePlayer } from './PagePlayer';
import { SideColumn } from './SideColumn';
import { useAfterWriting } from './useAfterWriting';
import { likeOfVideo } from './likeOfVideo';
import { type ItemTasks, useSheets } from './useSheets';
import { useShownVideo } from './useShownVideo';
import { VideoBox } from './VideoBox';
import { VideoComments } from './VideoComments';

export interface ShortVideoItemProps extends PagePlace {
  item: FeedItem;
  /** The pager is visible and may play. Otherwise only its current page keeps a player. */
  mayPlay: boolean;
  /** Set if all videos of the pager are from this author. */
  userId?: number;
  showFullSwitchButton?: boolean;
  /** The page is in the overlay player. */
  isAnimatedPanel?: boolean;
  tasks?: ItemTasks;
}

/** Phones give the size of an upright video as it was stored, which may be on its side. */
const upright = ({ width, height }: Size) => ({ width: Math.min(width, height), height: Math.max(width, height) });

/** A video of at least this height by its width fills its page; others would lose too much of their sides. */
const LEAST_UPRIGHT = 1.4;

/** A page with a video, its author, actions and sheets. */
export function ShortVideoItem({ item, isCurrent, mayPlay, goToNext, tasks, ...props }: ShortVideoItemProps) {
  const isLogin = useIsLogin();
  const isFull = useIsFull();
  const isPlay = isCurrent && mayPlay;
  const video = useShownVideo(item, isCurrent);
  const isLocked = video.shortPlay && !video.uri;
  const wholePlay = video.shortPlay && !video.showShortPlayAll ? video : undefined;
  const { sheet, openComments, openEpisodes, closeSheet } = useSheets(isCurrent, isPlay, props.onCommentStatus, tasks);
  const { isLiked, likeNum, toggleLike } = useLike(likeOfVideo(video));
  const { isFollowed, isSelf, toggleFollow } = useFollow(video.userId, {
    attentionStatus: video.attentionStatus,
    Kind: 1,
    onDone: (follow) => follow && tasks?.onFollowed(),
    onFailed: (follow) => showToast(follow ? '關註失敗' : '取消關註失敗'),
  });
  const [resolution, setResolution] = useState<Size>();
  const isUpright = resolution ? resolution.height > resolution.width * LEAST_UPRIGHT : !isLandscape(video);
  const isFilled = isUpright && !isFull && !sheet;
  const goToAuthor = () => openAuthor(video, props.userId);

  // Only a player has a way out of full screen, and people pay upright.
  useEffect(() => {
    if (isLocked && isCurrent && isFull) void turnScreen(false);
  }, [isLocked, isCurrent, isFull]);

  const [isWriting, setWriting] = useState(false);
  const afterWriting = useAfterWriting(isWriting && sheet === 'comments');
  function playNext(restart: () => void) {
    if (!isCurrent) return;
    closeSheet();
    const next = wholePlay && episodeAfter(wholePlay);
    if (next) return void handleAutoPlayNext(wholePlay, next);
    // A play in a feed starts again, as there may be no next page; the pager of all its episodes is over.
    if (wholePlay) restart();
    goToNext();
  }

  return (
    <>
      <VideoBox
        page={{ width: props.width, height: props.height }}
        resolution={resolution}
        isShrunken={!!sheet}
        isFull={isFull}
      >
        {isLocked ? (
          <LockedCover episode={video} isFilled={isFilled} />
        ) : (
          (isCurrent || mayPlay) && (
            <PagePlayer
              key={video.videoId}
              video={video}
              isPlay={isPlay}
              isCovered={!mayPlay}
              switchRef={props.switchRef}
              isFilled={isFilled}
              canSeek={!isFull && !sheet}
              showFullSwitchButton={!!props.showFullSwitchButton && !sheet}
              isFollowed={isFollowed}
              onDoubleClick={() => isLiked || toggleLike()}
              onFollow={toggleFollow}
              onPlayEnd={(restart) => afterWriting(() => playNext(restart))}
              onResolution={(size) => setResolution(video.videoView === VIDEO_VIEW.portrait ? upright(size) : size)}
            />
          )
        )}
      </VideoBox>
      {!isFull && !sheet && (
        <>
          <SideColumn
            video={video}
            isLiked={isLiked}
            likeNum={likeNum}
            onFollow={video.userId && !isFollowed && !isSelf ? toggleFollow : undefined}
            onAuthor={goToAuthor}
            onLike={toggleLike}
            onComments={openComments}
            onShare={() => shareVideo(video)}
          />
          <BottomBlock userName={video.userName} onAuthor={goToAuthor}>
            {!video.shortPlay ? (
              <Title text={video.title} />
            ) : wholePlay ? (
              <PlayLines play={wholePlay} onPick={openEpisodes} />
            ) : (
              <EpisodeLines episode={video} onUnlockAll={() => handleUnLockAll(video)} />
            )}
          </BottomBlock>
        </>
      )}
      {wholePlay && (
        <ShortVideoSelectedEpisodes play={wholePlay} visible={sheet === 'episodes'} onQuickClose={closeSheet} />
      )}
      <VideoComments
        video={video}
        visible={sheet === 'comments'}
        onQuickClose={closeSheet}
        onWriting={setWriting}
        onClose={props.isAnimatedPanel && !isLogin ? () => toNavigate('Login') : undefined}
      />
    </>
  );
}

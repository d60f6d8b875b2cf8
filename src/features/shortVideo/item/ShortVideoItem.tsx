import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '#/components';
import { useFollow, useLike } from '#/features/marks';
import { turnScreen } from '#/features/player';
import type { EpisodeUpdate } from '#/net/contract/hall';
import { useIsFull } from '#/store/selectors';
import type { Size } from '#/utils/hooks/useSize';
import { type FeedItem, isLandscape, VIDEO_VIEW } from '../feedItem';
import type { PageProps } from '../pager/Pages';
import { ShortVideoSelectedEpisodes } from '../picker/ShortVideoSelectedEpisodes';
import { openAuthor, shareVideo } from './actions';
import { BottomBlock, Title } from './BottomBlock';
import { handleAutoPlayNext, handleUnLockAll } from './episodeActions';
import { EpisodeLines, PlayLines } from './EpisodeLines';
import { episodeAfter } from './episodeRules';
import { likeOfVideo } from './likeOfVideo';
import { LockedCover } from './LockedCover';
import { PagePlayer } from './PagePlayer';
import { SideColumn } from './SideColumn';
import { type ItemTasks, useSheets } from './useSheets';
import { useShownVideo } from './useShownVideo';
import { useWhenFree } from './useWhenFree';
import { VideoBox } from './VideoBox';
import { VideoComments } from './VideoComments';

export interface ShortVideoItemProps extends PageProps {
  item: FeedItem;
  /** Whether the pager is visible and allowed to play. If not, only its current page keeps a player. */
  mayPlay: boolean;
  /** Id of the author, if all videos of the pager are by the same one. */
  userId?: number;
  showFullSwitchButton?: boolean;
  tasks?: ItemTasks;
  /** Called when newer data about a play's episodes has loaded. */
  onEpisodes?: (updates: EpisodeUpdate[]) => void;
}

/** Phones report the stored size of portrait videos, whose width and height may be swapped. */
const upright = ({ width, height }: Size) => ({ width: Math.min(width, height), height: Math.max(width, height) });

/** Minimum ratio of height to width for a video to fill its page; wider ones would lose too much at the sides. */
const LEAST_UPRIGHT = 1.4;

export function ShortVideoItem({ item, isCurrent, mayPlay, goToNext, tasks, ...props }: ShortVideoItemProps) {
  const isFull = useIsFull();
  const isPlay = isCurrent && mayPlay;
  const video = useShownVideo(item, isCurrent);
  const isLocked = video.shortPlay && !video.uri;
  /** The play, if all of its episodes are shown on this page. In the pager of all episodes, each has its own page. */
  const wholePlay = video.shortPlay && !video.showShortPlayAll ? video : undefined;
  const { sheet, openComments, openEpisodes, closeSheet } = useSheets(isCurrent, isPlay, props.onCommentStatus, tasks);
  const { isLiked, likeNum, toggleLike } = useLike(likeOfVideo(video));
  const { isFollowed, mayFollow, toggleFollow } = useFollow(video.userId, {
    attentionStatus: video.attentionStatus,
    Kind: 1,
    onDone: (follow) => follow && tasks?.onFollowed(),
    onFailed: (follow) => Toast.showWarn(follow ? '關註失敗' : '取消關註失敗'),
  });
  /** Size of the video; that of the previous episode until the next one's is known. */
  const [resolution, setResolution] = useState<Size>();
  const isUpright = resolution ? resolution.height > resolution.width * LEAST_UPRIGHT : !isLandscape(video);
  const isFilled = isUpright && !isFull && !sheet;
  const follow = mayFollow ? toggleFollow : undefined;
  const goToAuthor = () => openAuthor(video, props.userId);

  // Leaves full screen for a locked episode: there is no player to close it, and payments need portrait.
  useEffect(() => {
    if (isLocked && isCurrent && isFull) void turnScreen(false);
  }, [isLocked, isCurrent, isFull]);

  /** Whether the user is writing a comment or choosing an episode. */
  const [isBusy, setBusy] = useState(false);
  // A sheet that closes reports the end of writing or choosing only after its animation.
  const whenFree = useWhenFree(isBusy && !!sheet, video.videoId);
  function playNext(restart: () => void) {
    if (!isCurrent) return;
    closeSheet();
    if (wholePlay) {
      const next = episodeAfter(wholePlay);
      if (next) return void handleAutoPlayNext(wholePlay, next);
      // After its last episode the play starts again, in case there is no next page.
      restart();
    }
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
          <LockedCover play={video} isFilled={isFilled} />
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
              showFullSwitchButton={!!props.showFullSwitchButton && !video.shortPlay && !sheet}
              isFollowed={isFollowed}
              onDoubleClick={() => !isLiked && toggleLike()}
              onFollow={follow}
              onPlayEnd={(restart) => whenFree(() => playNext(restart))}
              onResolution={(size) => setResolution(video.videoView === VIDEO_VIEW.portrait ? upright(size) : size)}
            />
          )
        )}
      </VideoBox>
      {!isFull && (
        // Hidden instead of removed below a sheet, so that the focus can return to the button that has opened it.
        <View style={[styles.controls, sheet && styles.hidden]}>
          <SideColumn
            video={video}
            isLiked={isLiked}
            likeNum={likeNum}
            onFollow={isFollowed ? undefined : follow}
            onAuthor={goToAuthor}
            onLike={toggleLike}
            onComments={openComments}
            onShare={() => shareVideo(video)}
          />
          <BottomBlock userName={video.userName} onAuthor={goToAuthor}>
            {wholePlay ? (
              <PlayLines play={wholePlay} onPick={openEpisodes} />
            ) : video.shortPlay ? (
              <EpisodeLines play={video} onUnlockAll={() => handleUnLockAll(video)} />
            ) : (
              <Title text={video.title} />
            )}
          </BottomBlock>
        </View>
      )}
      {wholePlay && (
        <ShortVideoSelectedEpisodes
          play={wholePlay}
          visible={sheet === 'episodes'}
          onQuickClose={closeSheet}
          onEpisodes={props.onEpisodes}
          onChoosing={setBusy}
        />
      )}
      <VideoComments video={video} visible={sheet === 'comments'} onQuickClose={closeSheet} onWriting={setBusy} />
    </>
  );
}

const styles = StyleSheet.create({
  controls: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  hidden: { display: 'none' },
});

import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ShortVideoPlayer, type ShortVideoPlayerHandle } from '#/features/player';
import type { FeedItem } from '../feedItem';
import { SeekSlider } from './SeekSlider';
import { useWatchReports } from './reports';

interface PagePlayerProps {
  video: FeedItem;
  isPlay: boolean;
  startRef: Ref<() => void> | undefined;
  /** The slider is offered. */
  canSeek: boolean;
  showFullSwitchButton: boolean;
  onDoubleClick: () => void;
  onFollow: () => void;
  onPlayEnd: () => void;
}

/** Plays one video or episode, and tells the service how it is watched. */
export function PagePlayer({ video, isPlay, startRef, canSeek, ...playerProps }: PagePlayerProps) {
  const player = useRef<ShortVideoPlayerHandle>(null);
  const [duration, setDuration] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);
  const [isSeeking, setIsSeeking] = useState(false);
  // The player forgets a pause when its page is left.
  const [isPaused, setIsPaused] = useState(false);
  if (isPaused && !isPlay) setIsPaused(false);
  const onProgress = useWatchReports(video, isPlay && !isPaused);
  useImperativeHandle(startRef, () => () => player.current?.handlePlayStatus(true), []);

  function seek(seconds: number) {
    player.current?.handlePlaySeek(seconds);
    player.current?.setCurrentPlay(true);
    setIsPaused(false);
  }

  return (
    <>
      <ShortVideoPlayer
        {...playerProps}
        ref={player}
        activatePlayer
        uri={video.uri}
        play={isPlay}
        setLoop={!video.shortPlay}
        isPoster={false}
        showGestureSlider={isSeeking}
        title={video.title}
        useName={video.userName}
        userPortrait={video.userPortrait}
        userId={video.userId}
        onClickPlay={(isPlaying) => setIsPaused(!isPlaying)}
        onTxProgress={onProgress}
        onGetPlayerDuration={setDuration}
        onPlayError={() => setHasFailed(true)}
        onRenderingStart={() => setHasFailed(false)}
      />
      {canSeek && isPlay && duration > 0 && !hasFailed && (
        <SeekSlider duration={duration} onSeeking={setIsSeeking} onSeek={seek} />
      )}
    </>
  );
}

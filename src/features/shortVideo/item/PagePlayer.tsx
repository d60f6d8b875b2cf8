import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { ShortVideoPlayer, type ShortVideoPlayerHandle, usePlayerLimit } from '#/features/player';
import type { Size } from '#/utils/hooks/useSize';
import type { FeedItem } from '../feedItem';
import type { PlaySwitch } from '../pager/Pages';
import { CoverPicture } from './CoverPicture';
import { reportPlay, useWatchReports } from './reports';
import { SeekSlider } from './SeekSlider';
import { useMayPreload } from './useMayPreload';

interface PagePlayerProps {
  video: FeedItem;
  isPlay: boolean;
  /** Whether the whole pager has to pause, for example below another screen. */
  isCovered: boolean;
  switchRef: Ref<PlaySwitch> | undefined;
  canSeek: boolean;
  isFilled: boolean;
  showFullSwitchButton: boolean;
  isFollowed: boolean;
  onDoubleClick: () => void;
  onFollow: (() => void) | undefined;
  onPlayEnd: (restart: () => void) => void;
  onResolution: (size: Size) => void;
}

/** The player of a pager's page, which also reports watched videos to the service. */
export function PagePlayer({
  video,
  isPlay,
  isCovered,
  switchRef,
  canSeek,
  onPlayEnd,
  ...playerProps
}: PagePlayerProps) {
  const player = useRef<ShortVideoPlayerHandle>(null);
  const [duration, setDuration] = useState(0);
  const [position, setPosition] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);
  const [isPrepared, setIsPrepared] = useState(false);
  const [isSeeking, setIsSeeking] = useState(false);
  const isStarting = isPlay && !!video.uri && !isPrepared && !hasFailed;
  const mayPreload = useMayPreload(isStarting);
  const reportProgress = useWatchReports(video);
  const poster = (video.shortPlay && video.openingCover) || video.poster;
  const reportStart = useEffectEvent(() => reportPlay(video));
  useEffect(() => {
    if (isPlay) reportStart();
  }, [isPlay]);
  useImperativeHandle(switchRef, () => (isPlaying) => player.current?.handlePlayStatus(isPlaying), []);

  /** Whether the player has lost its decoder, and with it the picture at which it had paused. */
  const [isReleased, setIsReleased] = useState(false);
  usePlayerLimit(isCovered, () => {
    player.current?.destroy();
    setIsReleased(true);
  });
  function handlePrepared() {
    setHasFailed(false);
    setIsPrepared(true);
    setIsReleased(false);
  }

  function seek(seconds: number) {
    // Seeking also starts a paused video.
    if (!player.current?.currentPlay) reportPlay(video);
    setPosition(seconds);
    player.current?.handlePlaySeek(seconds);
  }

  return (
    <>
      {isReleased && <CoverPicture picture={video.poster} isFilled={playerProps.isFilled} />}
      <ShortVideoPlayer
        {...playerProps}
        ref={player}
        // A covered player keeps its video until another one needs the decoder.
        activatePlayer={isPlay || isCovered || mayPreload}
        uri={video.uri}
        play={isPlay}
        // Short videos repeat, plays go on to their next episode.
        setLoop={!video.shortPlay}
        isCached={!video.shortPlay}
        // While a running video is buffering, its last frame stays visible instead of the poster.
        isPoster={!isPrepared || hasFailed}
        poster={poster ? { uri: poster } : undefined}
        showGestureSlider={isSeeking}
        title={video.title}
        useName={video.userName}
        userPortrait={video.userPortrait}
        onClickPlay={(isPlaying) => isPlaying && reportPlay(video)}
        onTxProgress={(event) => {
          setPosition(event.progress);
          reportProgress(event);
        }}
        onGetPlayerDuration={setDuration}
        onPlayError={() => setHasFailed(true)}
        onPlayEnd={() => onPlayEnd(() => player.current?.restartPlay())}
        onRenderingStart={handlePrepared}
      />
      {canSeek && isPlay && duration > 0 && !hasFailed && (
        <SeekSlider position={position} duration={duration} onSeeking={setIsSeeking} onSeek={seek} />
      )}
    </>
  );
}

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
  /** Called at the end of an episode, with a function that plays it again. Short videos repeat instead. */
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
  const [isSeeking, setIsSeeking] = useState(false);
  const [state, setState] = useState<'loading' | 'prepared' | 'failed'>('loading');
  const mayPreload = useMayPreload(isPlay && !!video.uri && state === 'loading');
  const reportProgress = useWatchReports(video);
  const poster = (video.shortPlay && video.openingCover) || video.poster;
  // A play is counted when its page starts it, and when a tap or a seek ends the user's pause.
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
    setState('prepared');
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
      {/* The player's own poster appears only while a video loads for the first time, or has failed. */}
      {isReleased && <CoverPicture picture={video.poster} isFilled={playerProps.isFilled} />}
      <ShortVideoPlayer
        {...playerProps}
        ref={player}
        // A covered player keeps its video until another one needs the decoder.
        activatePlayer={isPlay || isCovered || mayPreload}
        uri={video.uri}
        play={isPlay}
        setLoop={!video.shortPlay}
        isCached={!video.shortPlay}
        // While a running video is buffering, its last frame stays visible instead of the poster.
        isPoster={state !== 'prepared'}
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
        onPlayError={() => setState('failed')}
        onPlayEnd={() => onPlayEnd(() => player.current?.restartPlay())}
        onRenderingStart={handlePrepared}
      />
      {canSeek && isPlay && duration > 0 && state !== 'failed' && (
        <SeekSlider position={position} duration={duration} onSeeking={setIsSeeking} onSeek={seek} />
      )}
    </>
  );
}

import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer, type VideoPlayerStatus, VideoView } from 'expo-video';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useReducer, useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { toHttps } from '../connections/toHttps';

export interface VideoHandle {
  seek(seconds: number): void;
  /** Starts or resumes the video; after its end, from the beginning. */
  play(): void;
  pause(): void;
}

/** Events of a video; times are in seconds. */
export interface VideoEvents {
  /** Called once for each address. Live streams have the duration 0. */
  onVodPlayPrepared?: (event: { duration: number }) => void;
  onVodPlayBegin?: () => void;
  /** Phones only: the system has paused the video, for a call, an alarm or unplugged headphones. It stays paused. */
  onVodPlayPause?: () => void;
  onVodPlayProgress?: (event: { progress: number; buffered: number }) => void;
  onVodPlayLoading?: () => void;
  onVodPlayLoadingEnd?: () => void;
  onVodPlayChangeResolution?: (event: { width: number; height: number }) => void;
  /** Browsers only: download speed in kilobytes per second. */
  onVodPlayNetStatus?: (event: { speed: number }) => void;
  /** Called at the end of the video, but not while it loops. */
  onVodPlayEnd?: () => void;
  /** `message` is the system's technical error text, not meant for users. */
  onVodPlayError?: (event: { message?: string }) => void;
}

export interface VideoProps extends VideoEvents {
  ref?: Ref<VideoHandle>;
  url: string;
  isHls: boolean;
  /** Start position in seconds, used whenever an address is loaded. */
  startTime: number;
  paused: boolean;
  rate: number;
  muted: boolean;
  loop: boolean;
  /** Android only: keeps the video on the phone, even after a logout. Otherwise each repetition downloads it again. */
  isCached?: boolean;
  fit: 'cover' | 'contain';
  /** Seconds to load ahead. Browsers use it only for playlists that they cannot play natively. */
  bufferAhead?: number;
  /** Browsers only: index of the playlist's bitrate, from the lowest; -1 is automatic. */
  bitrateIndex?: number;
}

/**
 * Overrides defaults that differ between the systems or cause harm: on Android, faster playback would raise the pitch,
 * and on iOS a muted video would stop the user's music.
 */
const SETTINGS: Partial<VideoPlayer> = {
  timeUpdateEventInterval: 0.25,
  preservesPitch: true,
  audioMixingMode: 'auto',
};

/** A pause of this many ms is reported. Shorter ones are ignored, since iPhones also pause briefly when seeking. */
const LASTING_PAUSE = 1000;

/** Changes the player. React Compiler allows no direct writes to what a hook has returned. */
const configure = (player: VideoPlayer, settings: Partial<VideoPlayer>) => void Object.assign(player, settings);

/** A video without controls that fills its parent view, and releases its decoder when unmounted. */
export function Video(props: VideoProps) {
  // A reducer, as the linter allows no `setState` directly in an effect.
  const [isMounted, setMounted] = useReducer(() => true, false);
  useEffect(() => setMounted(), []);
  // The player is created while React renders, and would go on loading if React discarded that first rendering.
  return isMounted && <Player {...props} />;
}

function Player(props: VideoProps) {
  const { ref, url, isHls, startTime, paused, rate, muted, loop, isCached, fit, bufferAhead, ...on } = props;
  const useCaching = Platform.OS === 'android' && isCached;
  const player = useVideoPlayer({ uri: toHttps(url), contentType: isHls ? 'hls' : 'auto', useCaching }, (created) =>
    configure(created, SETTINGS),
  );
  // Players in place of booleans: a new address gets a new player, which is neither prepared nor ended.
  const preparedPlayer = useRef<VideoPlayer>(null);
  const endedPlayer = useRef<VideoPlayer>(null);
  /** Whether the app wants the video to play. The phone may have paused it nevertheless. */
  const shouldPlay = useRef(false);
  const pauseTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  function play() {
    shouldPlay.current = true;
    if (endedPlayer.current === player) player.replay();
    endedPlayer.current = null;
    // On iPhones, setting the speed also starts the player, so a paused video gets its speed only here.
    configure(player, { playbackRate: rate });
    player.play();
  }
  function pause() {
    shouldPlay.current = false;
    player.pause();
  }
  function seek(currentTime: number) {
    endedPlayer.current = null;
    configure(player, { currentTime });
  }
  function reportLastingPause() {
    clearTimeout(pauseTimer.current);
    pauseTimer.current = setTimeout(() => {
      const canPlay = endedPlayer.current !== player && player.status === 'readyToPlay';
      if (shouldPlay.current && canPlay && !player.playing) on.onVodPlayPause?.();
    }, LASTING_PAUSE);
  }
  function prepare() {
    preparedPlayer.current = player;
    if (startTime) seek(startTime);
    // Android reports a negative duration when it is unknown.
    on.onVodPlayPrepared?.({ duration: player.isLive ? 0 : Math.max(player.duration, 0) });
  }
  function follow(status: VideoPlayerStatus, before?: VideoPlayerStatus, message?: string) {
    if (status === 'error') return on.onVodPlayError?.({ message });
    if (preparedPlayer.current !== player) {
      if (status === 'readyToPlay') prepare();
      return;
    }
    if (status === 'loading') return on.onVodPlayLoading?.();
    if (before !== 'loading') return;
    on.onVodPlayLoadingEnd?.();
    // A pause while it loads sends no event, as the player is not playing then.
    reportLastingPause();
  }

  useEffect(() => configure(player, { muted, loop }), [player, muted, loop]);
  useEffect(() => {
    if (bufferAhead) configure(player, { bufferOptions: { preferredForwardBufferDuration: bufferAhead } });
  }, [player, bufferAhead]);
  const applyPaused = useEffectEvent(() => (paused ? pause() : play()));
  useEffect(() => applyPaused(), [player, paused]);
  useEffect(() => {
    // A video that is paused or has ended gets its speed in `play`.
    if (shouldPlay.current && endedPlayer.current !== player) configure(player, { playbackRate: rate });
  }, [player, rate]);
  useEffect(() => () => clearTimeout(pauseTimer.current), [player]);
  useImperativeHandle(ref, () => ({ seek, play, pause }));

  useEventListener(player, 'statusChange', ({ status, oldStatus, error }) => follow(status, oldStatus, error?.message));
  // A local file may be ready before the listeners are registered, so its status is checked once.
  const catchUp = useEffectEvent(() => follow(player.status));
  useEffect(() => catchUp(), [player]);
  useEventListener(player, 'timeUpdate', ({ currentTime, bufferedPosition }) => {
    if (player.playing) on.onVodPlayProgress?.({ progress: currentTime, buffered: bufferedPosition });
  });
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    if (!isPlaying) reportLastingPause();
    else if (shouldPlay.current) on.onVodPlayBegin?.();
  });
  useEventListener(player, 'videoTrackChange', ({ videoTrack }) => {
    if (videoTrack) on.onVodPlayChangeResolution?.(videoTrack.size);
  });
  useEventListener(player, 'playToEnd', () => {
    if (loop) return;
    endedPlayer.current = player;
    on.onVodPlayEnd?.();
  });

  return (
    <VideoView
      player={player}
      contentFit={fit}
      nativeControls={false}
      allowsVideoFrameAnalysis={false}
      // Android's default surface is neither clipped by its parent nor moved with a scrolling list.
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
    />
  );
}

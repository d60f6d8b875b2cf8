import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer, type VideoPlayerStatus, VideoView } from 'expo-video';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { toHttps } from '../connections/toHttps';

export interface VideoHandle {
  seek(seconds: number): void;
  /** Plays on; after the end, from the beginning. */
  play(): void;
  pause(): void;
}

/** What a video tells. All times are seconds. */
export interface VideoEvents {
  /** Once for each address. A live stream has the duration 0. */
  onVodPlayPrepared?: (event: { duration: number }) => void;
  onVodPlayBegin?: () => void;
  /** Phones only: a call, an alarm or unplugged headphones have paused it, and it stays so. */
  onVodPlayPause?: () => void;
  onVodPlayProgress?: (event: { progress: number; buffered: number }) => void;
  onVodPlayLoading?: () => void;
  onVodPlayLoadingEnd?: () => void;
  onVodPlayChangeResolution?: (event: { width: number; height: number }) => void;
  /** Browsers only: kilobytes a second. */
  onVodPlayNetStatus?: (event: { speed: number }) => void;
  /** Never while it loops. */
  onVodPlayEnd?: () => void;
  /** The message comes from the system and is not meant for users. */
  onVodPlayError?: (event: { message?: string }) => void;
}

export interface VideoProps extends VideoEvents {
  ref?: Ref<VideoHandle>;
  url: string;
  isHls: boolean;
  /** Read whenever an address is loaded. */
  startTime: number;
  paused: boolean;
  rate: number;
  muted: boolean;
  loop: boolean;
  fit: 'cover' | 'contain';
  /** How many seconds are loaded ahead. A browser heeds it only for playlists that it cannot play by itself. */
  bufferAhead?: number;
  /** Browsers only: which of a playlist's bitrates plays, from the lowest; -1 follows the line's speed. */
  bitrateIndex?: number;
}

/** Where the systems' own defaults differ, or harm: Android's voices would squeak, a muted video end iPhones' music. */
const SETTINGS: Partial<VideoPlayer> = {
  timeUpdateEventInterval: 0.25,
  preservesPitch: true,
  audioMixingMode: 'auto',
};

/** Milliseconds. An iPhone also stops for an instant when it seeks. */
const LASTING_PAUSE = 1000;

const configure = (player: VideoPlayer, settings: Partial<VideoPlayer>) => void Object.assign(player, settings);

/** A moving picture without controls that fills its parent, and frees its decoder when it goes. */
export function Video({ ref, url, isHls, startTime, paused, rate, muted, loop, fit, bufferAhead, ...on }: VideoProps) {
  const player = useVideoPlayer({ uri: toHttps(url), contentType: isHls ? 'hls' : 'auto' }, (created) =>
    configure(created, SETTINGS),
  );
  const prepared = useRef<VideoPlayer>(null);
  const isWanted = useRef(false);
  const ended = useRef<VideoPlayer>(null);
  const stopping = useRef<ReturnType<typeof setTimeout>>(undefined);

  function play() {
    isWanted.current = true;
    if (ended.current === player) player.replay();
    ended.current = null;
    // On iPhones this also starts the player, so a paused one is told later.
    configure(player, { playbackRate: rate });
    player.play();
  }
  function pause() {
    isWanted.current = false;
    player.pause();
  }
  function seek(currentTime: number) {
    ended.current = null;
    configure(player, { currentTime });
  }
  function expectPlaying() {
    clearTimeout(stopping.current);
    stopping.current = setTimeout(() => {
      const shouldPlay = isWanted.current && ended.current !== player && player.status === 'readyToPlay';
      if (shouldPlay && !player.playing) on.onVodPlayPause?.();
    }, LASTING_PAUSE);
  }
  function follow(status: VideoPlayerStatus, before?: VideoPlayerStatus, message?: string) {
    if (status === 'error') return on.onVodPlayError?.({ message });
    if (prepared.current === player) {
      if (status === 'loading') on.onVodPlayLoading?.();
      else if (before === 'loading') {
        on.onVodPlayLoadingEnd?.();
        expectPlaying();
      }
    } else if (status === 'readyToPlay') {
      prepared.current = player;
      if (startTime) seek(startTime);
      // Android gives a negative duration where it knows none.
      on.onVodPlayPrepared?.({ duration: player.isLive ? 0 : Math.max(player.duration, 0) });
    }
  }

  useEffect(() => configure(player, { muted, loop }), [player, muted, loop]);
  useEffect(() => {
    if (bufferAhead) configure(player, { bufferOptions: { preferredForwardBufferDuration: bufferAhead } });
  }, [player, bufferAhead]);
  const obey = useEffectEvent(() => (paused ? pause() : play()));
  useEffect(() => obey(), [player, paused]);
  useEffect(() => {
    if (isWanted.current && ended.current !== player) configure(player, { playbackRate: rate });
  }, [player, rate]);
  useEffect(() => () => clearTimeout(stopping.current), [player]);
  useImperativeHandle(ref, () => ({ seek, play, pause }));

  useEventListener(player, 'statusChange', ({ status, oldStatus, error }) => follow(status, oldStatus, error?.message));
  // A file of the phone's own can be ready before anybody listens.
  const catchUp = useEffectEvent(() => follow(player.status));
  useEffect(() => catchUp(), [player]);
  useEventListener(player, 'timeUpdate', ({ currentTime, bufferedPosition }) => {
    if (player.playing) on.onVodPlayProgress?.({ progress: currentTime, buffered: bufferedPosition });
  });
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    if (!isPlaying) expectPlaying();
    else if (isWanted.current) on.onVodPlayBegin?.();
  });
  useEventListener(player, 'videoTrackChange', ({ videoTrack }) => {
    if (videoTrack) on.onVodPlayChangeResolution?.(videoTrack.size);
  });
  useEventListener(player, 'playToEnd', () => {
    if (loop) return;
    ended.current = player;
    on.onVodPlayEnd?.();
  });

  return (
    <VideoView
      player={player}
      contentFit={fit}
      nativeControls={false}
      allowsVideoFrameAnalysis={false}
      // Android's other kind of surface neither clips nor moves with a list.
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
    />
  );
}

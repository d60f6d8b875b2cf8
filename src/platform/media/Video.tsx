import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { toHttps } from '../connections/toHttps';

export interface VideoHandle {
  seek(seconds: number): void;
  /** Plays on; after the end, from the beginning. */
  play(): void;
  pause(): void;
}

/** All times are seconds. */
export interface VideoProps {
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
  /** How much is loaded ahead. A browser heeds it only for playlists that it cannot play by itself. */
  bufferAhead?: number;
  /** Browsers only: which of a playlist's bitrates plays, from the lowest; -1 follows the line's speed. */
  bitrateIndex?: number;
  /** What has been loaded of the former bitrate plays on, so that a change makes no break. */
  switchesSmoothly?: boolean;
  /** Once for each address. A live stream has the duration 0. */
  onPrepared(duration: number): void;
  onPlaying(): void;
  onProgress(position: number, buffered: number): void;
  onWaiting(isWaiting: boolean): void;
  onResize(size: { width: number; height: number }): void;
  /** Kilobytes a second. */
  onSpeed(speed: number): void;
  /** Never while it loops. */
  onEnd(): void;
  onError(message?: string): void;
}

const PROGRESS_INTERVAL = 0.25;

const configure = (player: VideoPlayer, settings: Partial<VideoPlayer>) => void Object.assign(player, settings);

function play(player: VideoPlayer) {
  const hasEnded = !player.isLive && player.duration > 0 && player.currentTime >= player.duration - 0.05;
  if (hasEnded) player.replay();
  player.play();
}

/** A moving picture without controls that fills its parent, and frees its decoder when it goes. */
export function Video({ ref, url, isHls, startTime, paused, rate, muted, loop, fit, bufferAhead, ...on }: VideoProps) {
  const player = useVideoPlayer({ uri: toHttps(url), contentType: isHls ? 'hls' : 'auto' }, (created) =>
    configure(created, { timeUpdateEventInterval: PROGRESS_INTERVAL }),
  );
  const prepared = useRef<VideoPlayer>(null);
  const lastBuffered = useRef(0);

  useEffect(() => configure(player, { muted, loop }), [player, muted, loop]);
  useEffect(() => {
    if (bufferAhead) configure(player, { bufferOptions: { preferredForwardBufferDuration: bufferAhead } });
  }, [player, bufferAhead]);
  useEffect(() => {
    if (paused) return player.pause();
    // On iPhones setting a rate also starts the player.
    configure(player, { playbackRate: rate });
    play(player);
  }, [player, paused, rate]);
  useImperativeHandle(ref, () => ({
    seek: (currentTime) => configure(player, { currentTime }),
    play: () => play(player),
    pause: () => player.pause(),
  }));

  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'error') return on.onError(error?.message);
    if (prepared.current === player) return on.onWaiting(status === 'loading');
    if (status !== 'readyToPlay') return;
    prepared.current = player;
    if (startTime) configure(player, { currentTime: startTime });
    on.onPrepared(player.isLive ? 0 : player.duration);
  });
  useEventListener(player, 'timeUpdate', ({ currentTime, bufferedPosition }) => {
    if (player.playing) on.onProgress(currentTime, bufferedPosition);
    // The player reports no download speed, so it is computed from how fast the buffer fills.
    const gained = bufferedPosition - lastBuffered.current;
    lastBuffered.current = bufferedPosition;
    const bitrate = gained > 0 && player.status === 'loading' && player.videoTrack?.averageBitrate;
    if (bitrate) on.onSpeed((gained * bitrate) / 8000 / PROGRESS_INTERVAL);
  });
  useEventListener(player, 'playingChange', ({ isPlaying }) => isPlaying && player.playing && on.onPlaying());
  useEventListener(player, 'videoTrackChange', ({ videoTrack }) => videoTrack && on.onResize(videoTrack.size));
  useEventListener(player, 'playToEnd', () => loop || on.onEnd());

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

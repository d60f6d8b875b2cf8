import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppState } from '#/platform/lifecycle/appState';
import type { VideoQualityOption } from '../playAddress';
import type { VodSource, VodViewHandle } from '../TencentVodPlayerView';
import { usePlayback } from '../usePlayback';

/** Position and duration in seconds. */
interface Progress {
  progress: number;
  duration: number;
}

export interface VodEvents {
  /** Called several times a second, and with zeros when the player is created. At the end both values are equal. */
  onPlayProgress?: (event: Progress) => void;
  /** Called when the video starts, pauses or ends, and when the player is created. */
  onPlayStatusChange?: (isPlaying: boolean) => void;
  /** Called for each source, and after each change of quality. */
  onPlayPrepared?: (event: { duration: number }) => void;
  onPlayBegin?: () => void;
  onPlayLoading?: () => void;
  onPlayLoadingEnd?: () => void;
  onPlayChangeResolution?: (event: { width: number; height: number }) => void;
  /** Called with the download speed in kilobytes per second. */
  onPlayNetStatus?: (speed: number) => void;
  onPlayError?: (event: { message?: string }) => void;
  /** Called when the user retries after an error, so that the parent can pass a new video URL: URLs may expire. */
  onRetry?: (position: number) => void;
  onPlayEnd?: () => void;
  /** Called when the user has chosen a position, before the seek. */
  onSlideEndChange?: (event: Progress) => void;
}

/** Playback state of the full player, for the given source or the quality selected by the user. */
export function useVodPlayback(
  { url = '', startTime = 0, autoPlay = true }: VodSource,
  quality: VideoQualityOption[],
  { paused: startsPaused, ...on }: VodEvents & { paused?: boolean },
) {
  const view = useRef<VodViewHandle>(null);
  const [wantsToPlay, setWantsToPlay] = useState(autoPlay && !startsPaused);
  const given = { url, startTime };
  /** `playing` is the given source, until the user chooses another quality. */
  const [sources, setSources] = useState({ given, playing: given });
  if (sources.given.url !== url || sources.given.startTime !== startTime) {
    setSources({ given, playing: given });
    if (!autoPlay) setWantsToPlay(false);
  }
  const source = sources.playing;

  const isFocused = useIsFocused();
  const isActive = useAppState() === 'active';
  // A loaded video does not continue by itself when the app returns from the background.
  if (wantsToPlay && !isActive) setWantsToPlay(false);

  const playback = usePlayback(source.url, source.startTime, {
    // Unless `autoPlay` is off, whatever has loaded plays, also another quality of a paused film.
    onVodPlayPrepared(event) {
      if (autoPlay) setWantsToPlay(true);
      on.onPlayPrepared?.(event);
    },
    onVodPlayBegin() {
      setWantsToPlay(true);
      on.onPlayBegin?.();
    },
    onVodPlayPause: () => setWantsToPlay(false),
    onVodPlayError(event) {
      setWantsToPlay(false);
      on.onPlayError?.(event);
    },
    onVodPlayLoading: on.onPlayLoading,
    onVodPlayLoadingEnd: on.onPlayLoadingEnd,
    onVodPlayChangeResolution: on.onPlayChangeResolution,
    onVodPlayNetStatus: ({ speed }) => on.onPlayNetStatus?.(speed),
    onVodPlayEnd: on.onPlayEnd,
    onProgress: on.onPlayProgress,
  });
  const { position, duration, hasEnded, update } = playback;

  const isPlaying = wantsToPlay && !hasEnded;
  const reportStatus = useEffectEvent((status: boolean) => on.onPlayStatusChange?.(status));
  const reportStart = useEffectEvent(() => on.onPlayProgress?.({ progress: 0, duration: 0 }));
  useEffect(() => void reportStatus(isPlaying), [isPlaying]);
  useEffect(() => void reportStart(), []);

  function playFrom(seconds: number) {
    update({ position: seconds, hasEnded: false });
    view.current?.seek(seconds);
    setWantsToPlay(true);
  }
  const play = (value: boolean) => (value && hasEnded ? playFrom(0) : setWantsToPlay(value));

  return {
    ...playback,
    view,
    source,
    isPlaying,
    /** While another screen covers the player the video is paused, but the controls still show it as playing. */
    paused: !wantsToPlay || !isFocused,
    play,
    /** Defaults to the lowest quality when the source is not in the list. */
    qualityLabel: (quality.find(({ value }) => value === source.url) ?? quality.at(-1))?.label,
    togglePlay: () => play(!isPlaying),
    seek(progress: number) {
      on.onSlideEndChange?.({ progress, duration });
      playFrom(progress);
    },
    retry() {
      update({ hasFailed: false, isLoading: true });
      playFrom(position);
      on.onRetry?.(position);
    },
    chooseQuality({ value }: VideoQualityOption) {
      if (value !== source.url) setSources({ given, playing: { url: value, startTime: hasEnded ? 0 : position } });
    },
  };
}

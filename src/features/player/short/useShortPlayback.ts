import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useNetworkType } from '#/platform/connections/network';
import { useAppState } from '#/platform/lifecycle/appState';
import { useAppSelector } from '#/store/store';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import type { Size } from '#/utils/hooks/useSize';
import type { VodViewHandle } from '../TencentVodPlayerView';
import { usePlayback } from '../usePlayback';
import { RETRY_INTERVAL, useRetry } from '../useRetry';

export interface ShortPlaybackEvents {
  /** Called when the video has loaded and can play. */
  onRenderingStart?: () => void;
  /** Called during playback; times are in seconds, with fractions. */
  onTxProgress?: (event: { progress: number; duration: number }) => void;
  /** Called with 0 at first, and whenever the duration changes. */
  onGetPlayerDuration?: (duration: number) => void;
  onResolution?: (size: Size) => void;
  onPlayError?: () => void;
  /** Called at the end of the video, but not while it loops. */
  onPlayEnd?: () => void;
}

/** Plays the video while `play` is set, the app is active and the user has not paused. Failed streams are retried. */
export function useShortPlayback(address: string, play: boolean, on: ShortPlaybackEvents) {
  const view = useRef<VodViewHandle>(null);
  const isWanted = useAppState() === 'active' && play;
  // Each change of `isWanted` replaces what the user has chosen.
  const [playing, setPlaying] = useState({ isWanted, currentPlay: isWanted });
  if (playing.isWanted !== isWanted) setPlaying({ isWanted, currentPlay: isWanted });
  const { currentPlay } = playing;
  const setCurrentPlay = (value: boolean) => setPlaying((now) => ({ ...now, currentPlay: value }));

  /** When the video began to wait for data; infinite while it does not wait. */
  const waitingSince = useRef(Infinity);
  const [isStalled, setStalled] = useState(false);
  function endWaiting() {
    waitingSince.current = Infinity;
    setStalled(false);
  }
  // A slow network alone causes no retry. But a video that has waited for over 3 seconds when the network changes, or
  // when it continues after a pause, seeks to where it is every few seconds, until its data arrives.
  const network = useNetworkType();
  useUpdateEffect(() => setStalled(Date.now() - waitingSince.current > RETRY_INTERVAL), [network, currentPlay]);

  const playback = usePlayback(address, 0, {
    onVodPlayPrepared() {
      endWaiting();
      on.onRenderingStart?.();
    },
    onVodPlayLoading() {
      waitingSince.current = Date.now();
    },
    onVodPlayLoadingEnd: endWaiting,
    onVodPlayPause: () => setCurrentPlay(false),
    onVodPlayEnd() {
      setCurrentPlay(false);
      on.onPlayEnd?.();
    },
    onVodPlayChangeResolution: on.onResolution,
    onVodPlayError: () => on.onPlayError?.(),
    onProgress: on.onTxProgress,
  });
  const reportDuration = useEffectEvent((duration: number) => on.onGetPlayerDuration?.(duration));
  useEffect(() => void reportDuration(playback.duration), [playback.duration]);

  function handlePlaySeek(seconds = 0) {
    playback.update({ position: seconds });
    setCurrentPlay(true);
    view.current?.seek(seconds);
    // Also ends a pause by `handlePlayStatus`, which `currentPlay` does not reflect.
    view.current?.resume();
  }

  // The seek also loads a video that was released by its failure.
  useRetry(isWanted && currentPlay && (playback.hasFailed || isStalled), () => handlePlaySeek(playback.position));

  const isUpdateOffered = useAppSelector(({ mainReducer }) => mainReducer.isCodePushStatus);
  useUpdateEffect(() => isUpdateOffered && setCurrentPlay(false), [isUpdateOffered]);

  return { ...playback, view, currentPlay, setCurrentPlay, handlePlaySeek };
}

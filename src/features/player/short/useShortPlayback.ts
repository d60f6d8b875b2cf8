import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppState } from '#/platform/lifecycle/appState';
import { useNetworkType } from '#/platform/connections/network';
import { useAppSelector } from '#/store/store';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import type { Size } from '#/utils/hooks/useSize';
import type { VodViewHandle } from '../TencentVodPlayerView';
import { usePlayback } from '../usePlayback';
import { RETRY_TIME, useRetry } from '../useRetry';

export interface ShortPlaybackEvents {
  /** The video has loaded and can play. */
  onRenderingStart?: () => void;
  /** Seconds, with their fractions. */
  onTxProgress?: (event: { progress: number; duration: number }) => void;
  /** Called with 0 at first, then whenever the duration changes. */
  onGetPlayerDuration?: (duration: number) => void;
  onResolution?: (size: Size) => void;
  onPlayError?: () => void;
  /** Never while it loops. */
  onPlayEnd?: () => void;
}

/** Plays while `play` is set, the app is active and the user has not paused. A stream that has failed is retried. */
export function useShortPlayback(address: string, play: boolean, on: ShortPlaybackEvents) {
  const view = useRef<VodViewHandle>(null);
  const isWanted = useAppState() === 'active' && play;
  const [playing, setPlaying] = useState({ isWanted, currentPlay: isWanted });
  if (playing.isWanted !== isWanted) setPlaying({ isWanted, currentPlay: isWanted });
  const { currentPlay } = playing;
  const setCurrentPlay = (value: boolean) => setPlaying((now) => ({ ...now, currentPlay: value }));

  const waitingSince = useRef(Infinity);
  const [isStalled, setStalled] = useState(false);
  function endWaiting() {
    waitingSince.current = Infinity;
    setStalled(false);
  }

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
    view.current?.seek(seconds);
    view.current?.resume();
  }

  // A slow network is no reason to retry. But the wait counts as stalled when the network or the user has come back.
  const network = useNetworkType();
  useUpdateEffect(() => setStalled(Date.now() - waitingSince.current > RETRY_TIME), [network, currentPlay]);
  useRetry(isWanted && currentPlay && (playback.hasFailed || isStalled), () => handlePlaySeek(playback.position));

  const mustStop = useAppSelector(({ mainReducer }) => mainReducer.appBackgroundStatus || mainReducer.isCodePushStatus);
  useUpdateEffect(() => mustStop && view.current?.stop(), [mustStop]);

  return { ...playback, view, currentPlay, setCurrentPlay, handlePlaySeek };
}

import { useState } from 'react';
import type { VodViewProps } from './TencentVodPlayerView';

interface Playback {
  isLoading: boolean;
  hasFailed: boolean;
  hasEnded: boolean;
  position: number;
  buffered: number;
  /** 0 until it is known, and for a live stream. */
  duration: number;
  speed: number;
}

type ViewEvents = Pick<VodViewProps, Extract<keyof VodViewProps, `onVodPlay${string}`>>;

const atStart = (position: number) => ({ isLoading: true, hasFailed: false, hasEnded: false, position, buffered: 0 });

/**
 * What a view has reported about its address. Give it `events`; each is also handed on to `on`.
 * The duration holds until the next address tells its own, so that the controls stay in between.
 */
export function usePlayback(address: string, startTime: number, on: ViewEvents) {
  const [state, setState] = useState({ ...atStart(startTime), address, duration: 0, speed: 0 });
  if (state.address !== address) setState({ ...state, ...atStart(startTime), address });
  const update = (change: Partial<Playback>) => setState((now) => ({ ...now, ...change }));

  const events: ViewEvents = {
    ...on,
    onVodPlayPrepared({ duration }) {
      update({ duration, isLoading: false, hasFailed: false });
      on.onVodPlayPrepared?.({ duration });
    },
    onVodPlayBegin() {
      update({ isLoading: false, hasEnded: false });
      on.onVodPlayBegin?.();
    },
    onVodPlayProgress({ progress, buffered }) {
      update({ position: progress, buffered });
      on.onVodPlayProgress?.({ progress, buffered });
    },
    onVodPlayLoading() {
      update({ isLoading: true });
      on.onVodPlayLoading?.();
    },
    onVodPlayLoadingEnd() {
      update({ isLoading: false, hasFailed: false });
      on.onVodPlayLoadingEnd?.();
    },
    onVodPlayNetStatus({ speed }) {
      update({ speed });
      on.onVodPlayNetStatus?.({ speed });
    },
    onVodPlayEnd() {
      update({ hasEnded: true, position: state.duration });
      on.onVodPlayEnd?.();
    },
    onVodPlayError() {
      update({ hasFailed: true, isLoading: false });
      on.onVodPlayError?.();
    },
  };
  return { ...state, update, events };
}

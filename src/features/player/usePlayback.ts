import { useState } from 'react';
import type { VideoEvents } from '#/platform/media/Video';

interface Playback {
  isLoading: boolean;
  hasFailed: boolean;
  hasEnded: boolean;
  position: number;
  buffered: number;
  /** Duration in seconds; 0 until known, and for live streams. */
  duration: number;
  speed: number;
}

interface Listeners extends Omit<VideoEvents, 'onVodPlayProgress'> {
  /** Called during playback once the duration is known, and at the end with two equal values, 0 for live streams. */
  onProgress?: (event: { progress: number; duration: number }) => void;
}

/** Rounds the last second up to the duration, as players rarely report the exact end. */
const shownPosition = (position: number, duration: number) =>
  duration > 0 && Math.floor(position) === Math.floor(duration) ? duration : position;

const atStart = (position: number) => ({ isLoading: true, hasFailed: false, hasEnded: false, position, buffered: 0 });

/**
 * The playback state of a video. Its `events` have to be passed to the video, and are forwarded to `on`. When the
 * source changes, the old duration is kept until the new one is known, so that the controls do not flicker.
 */
export function usePlayback(address: string, startTime: number, { onProgress, ...on }: Listeners) {
  const source = { address, startTime };
  const [state, setState] = useState({ ...atStart(startTime), ...source, duration: 0, speed: 0 });
  const isNew = state.address !== address || state.startTime !== startTime;
  if (isNew) setState({ ...state, ...atStart(startTime), ...source });
  const update = (change: Partial<Playback>) => setState((now) => ({ ...now, ...change }));

  const events: VideoEvents = {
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
      const { duration } = state;
      const position = shownPosition(progress, duration);
      update({ position, buffered });
      if (duration > 0) onProgress?.({ progress: position, duration });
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
      const { duration } = state;
      update({ hasEnded: true, position: duration });
      onProgress?.({ progress: duration, duration });
      on.onVodPlayEnd?.();
    },
    onVodPlayError(event) {
      update({ hasFailed: true, isLoading: false });
      on.onVodPlayError?.(event);
    },
  };
  return { ...state, update, events };
}

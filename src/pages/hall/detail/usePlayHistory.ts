import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { useStackNavigation } from '#/navigation';
import { postSaveVideoHistory } from '#/net/endpoints/hall';
import { onAppState } from '#/platform/lifecycle/appState';
import { reportError } from '#/platform/reportError';
import { isSignedIn, useViewer } from '#/store/logins';
import { emitEvent } from '#/utils/appEvents';

/** Position and length of the video in seconds. */
interface Progress {
  progress: number;
  duration: number;
}

export type PlayPosition = Progress & { videoId: number };

/** Milliseconds between two saves of a running video, since the phone may be offline or dead when the user leaves. */
const SAVE_INTERVAL = 60_000;

/** Saves the position without showing errors. A periodic save does not reload the lists of watched videos. */
export function savePosition({ videoId, progress, duration }: PlayPosition, { isPeriodic = false } = {}) {
  if (!progress || !duration) return;
  // At 0 the programme would count as not watched, and open with its first episode.
  const body = { ID: videoId, PlayTime: Math.max(Math.round(progress), 1), Duration: Math.round(duration) };
  postSaveVideoHistory({ body, showError: false }).then(() => {
    if (!isPeriodic) emitEvent('PLAY_HISTORY_SAVED');
  }, reportError);
}

/**
 * Saves the playback position every minute, after a seek, and when the user leaves the screen, the programme or the
 * app. A guest's position stays in `positionRef` for the account with which they sign in.
 */
export function usePlayHistory(videoId: number, positionRef: RefObject<PlayPosition | undefined>) {
  const navigation = useStackNavigation();
  /** When the current minute began; undefined until the video runs. */
  const minuteStart = useRef<number>(undefined);
  // A login begins a new minute, so that a guest's position is not saved before the account's own one has loaded.
  const viewer = useViewer();
  useEffect(() => {
    minuteStart.current = undefined;
  }, [viewer]);

  function handleSavePlayHistory() {
    if (!isSignedIn()) return;
    const position = positionRef.current;
    // Several events report the same leave, and only the first one saves.
    positionRef.current = undefined;
    // Until a newly chosen episode runs, the position is still the previous one's.
    if (position?.videoId === videoId) savePosition(position);
  }

  const onLeave = useEffectEvent(handleSavePlayHistory);
  useEffect(() => navigation.addListener('blur', () => onLeave()), [navigation]);
  useEffect(() => () => onLeave(), []);
  useEffect(() => onAppState((state) => state !== 'active' && onLeave()), []);

  return {
    onPlayProgress(progress: Progress) {
      const position = { ...progress, videoId };
      positionRef.current = position;
      const now = Date.now();
      if (minuteStart.current === undefined) minuteStart.current = now;
      if (now - minuteStart.current < SAVE_INTERVAL || !isSignedIn()) return;
      minuteStart.current = now;
      savePosition(position, { isPeriodic: true });
    },
    onSlideEndChange(progress: Progress) {
      positionRef.current = { ...progress, videoId };
      handleSavePlayHistory();
    },
  };
}

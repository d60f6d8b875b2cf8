import { type RefObject, useEffect, useEffectEvent } from 'react';
import { useStackNavigation } from '#/navigation';
import { postSaveVideoHistory } from '#/net/endpoints/hall';
import { onAppState } from '#/platform/lifecycle/appState';
import { reportError } from '#/platform/reportError';
import { isSignedIn } from '#/store/logins';
import { emitEvent } from '#/utils/appEvents';

/** Position and length of the video in seconds. */
interface Progress {
  progress: number;
  duration: number;
}

export type PlayPosition = Progress & { videoId: number };

export function savePosition({ videoId, progress, duration }: PlayPosition) {
  if (!progress || !duration) return;
  const body = { ID: videoId, PlayTime: Math.round(progress), Duration: Math.round(duration) };
  postSaveVideoHistory({ body }).then(() => emitEvent('PLAY_HISTORY_SAVED'), reportError);
}

/**
 * Saves the playback position after a seek, and when the user leaves the screen, the programme or the app. A guest's
 * position stays in `positionRef` for the account with which they sign in.
 */
export function usePlayHistory(videoId: number, positionRef: RefObject<PlayPosition | undefined>) {
  const navigation = useStackNavigation();

  function note(position: Progress) {
    positionRef.current = { ...position, videoId };
  }

  function handleSavePlayHistory() {
    const position = positionRef.current;
    if (!isSignedIn()) return;
    positionRef.current = undefined;
    if (position?.videoId === videoId) savePosition(position);
  }

  const onLeave = useEffectEvent(handleSavePlayHistory);
  useEffect(() => navigation.addListener('blur', () => onLeave()), [navigation]);
  useEffect(() => navigation.addListener('beforeRemove', () => onLeave()), [navigation]);
  useEffect(() => () => onLeave(), []);
  useEffect(() => onAppState((state) => state !== 'active' && onLeave()), []);

  return {
    onPlayProgress: note,
    onSlideEndChange(position: Progress) {
      note(position);
      handleSavePlayHistory();
    },
  };
}

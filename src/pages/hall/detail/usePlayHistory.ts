import { useEffect, useEffectEvent, useRef } from 'react';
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

/** Saves the playback position after a seek, and when the user leaves the screen, the programme or the app. */
export function usePlayHistory(videoId: number) {
  const navigation = useStackNavigation();
  const unsaved = useRef<Progress & { videoId: number }>(undefined);

  function note(position: Progress) {
    unsaved.current = { ...position, videoId };
  }

  function handleSavePlayHistory() {
    const position = unsaved.current;
    unsaved.current = undefined;
    if (!position?.progress || !position.duration || position.videoId !== videoId || !isSignedIn()) return;
    const body = { ID: videoId, PlayTime: Math.round(position.progress), Duration: Math.round(position.duration) };
    postSaveVideoHistory({ body }).then(() => emitEvent('PLAY_HISTORY_SAVED'), reportError);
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

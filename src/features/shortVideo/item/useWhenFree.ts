import { useRef } from 'react';
import { useUpdateEffect } from '#/utils/hooks/hooks';

/**
 * Returns a function that runs its callback at once, or after the user has finished writing a comment or choosing an
 * episode. If another video plays by then, the callback is dropped.
 */
export function useWhenFree(isBusy: boolean, videoId: number | undefined) {
  const postponed = useRef<{ videoId: number | undefined; act: () => void }>(undefined);
  useUpdateEffect(() => {
    if (isBusy) return;
    const waiting = postponed.current;
    postponed.current = undefined;
    if (waiting && waiting.videoId === videoId) waiting.act();
  }, [isBusy]);
  return (act: () => void) => {
    if (isBusy) postponed.current = { videoId, act };
    else act();
  };
}

import { useSyncExternalStore } from 'react';

/** The place in a feed whose video plays; there is one at most. */
let playing: string | undefined;
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function playAdvert(place: string | undefined) {
  playing = place;
  listeners.forEach((listener) => listener());
}

/** Stops the video at a place, or wherever one plays. */
export function handleHideVideo(place = playing) {
  if (place === playing) playAdvert(undefined);
}

export const useIsPlaying = (place: string) => useSyncExternalStore(subscribe, () => playing === place);

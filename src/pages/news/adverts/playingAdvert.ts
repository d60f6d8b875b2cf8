import { useSyncExternalStore } from 'react';

/** The feed position of the video advert that is playing. Only one plays at a time. */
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

/** Stops the video advert at the given feed position; by default, whichever is playing. */
export function handleHideVideo(place = playing) {
  if (place === playing) playAdvert(undefined);
}

export const useIsPlaying = (place: string) => useSyncExternalStore(subscribe, () => playing === place);

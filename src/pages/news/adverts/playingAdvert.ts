import { useSyncExternalStore } from 'react';
import { observable } from '#/platform/observable';

/** The feed position of the video advert that is playing. Only one plays at a time. */
const playing = observable<string | undefined>(undefined);

export const playAdvert = (place: string) => playing.set(place);

/** Stops the video advert at the given feed position; by default, whichever is playing. */
export function handleHideVideo(place = playing.get()) {
  if (place === playing.get()) playing.set(undefined);
}

export const useIsPlaying = (place: string) => useSyncExternalStore(playing.subscribe, () => playing.get() === place);

import { useEffect, useRef } from 'react';
import { useAppSelector } from '#/store/store';

/** Tells a list of favourites or followed people how many of its entries the user removes on other screens. */
export function useRemovedMarks(kind: 'favorites' | 'userFollows', noteRemoved: (count: number) => void) {
  const removed = useAppSelector((state) => Object.values(state.marksReducer[kind]).filter((isSet) => !isSet).length);
  const noted = useRef(removed);
  useEffect(() => {
    if (removed > noted.current) noteRemoved(removed - noted.current);
    noted.current = removed;
  }, [removed, noteRemoved]);
}

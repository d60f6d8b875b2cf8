import { useEffect, useRef } from 'react';
import { useAppSelector } from '#/store/store';

/**
 * For lists of favourites or followed people: calls `noteRemoved` when the user removes some of them on another screen.
 */
export function useRemovedMarks(kind: 'favorites' | 'userFollows', noteRemoved: (count: number) => void) {
  const removed = useAppSelector(({ marksReducer }) => Object.values(marksReducer[kind]).filter((is) => !is).length);
  const noted = useRef(removed);
  useEffect(() => {
    if (removed > noted.current) noteRemoved(removed - noted.current);
    noted.current = removed;
  }, [removed, noteRemoved]);
}

import { useEffect, useRef } from 'react';
import { useIsLogin } from '#/store/logins';
import { mark, type Marks } from '#/store/slices/marksReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';

/** Whether a record is one of the user's favourites, and a function that stores a change accepted by the service. */
export function useFavorite(key: string, isInRecord: boolean) {
  const dispatch = useAppDispatch();
  const isLogin = useIsLogin();
  const isFavorite = useAppSelector(({ marksReducer }) => marksReducer.favorites[key]) ?? isInRecord;
  const setFavorite = (value: boolean) => dispatch(mark({ favorites: { [key]: value } }));
  return [isLogin && isFavorite, setFavorite] as const;
}

/**
 * For lists of favourites or followed people: calls `noteRemoved` when the user removes some of them on another screen.
 */
export function useRemovedMarks(kind: keyof Marks, noteRemoved: (count: number) => void) {
  const removed = useAppSelector(({ marksReducer }) => Object.values(marksReducer[kind]).filter((is) => !is).length);
  const noted = useRef(removed);
  useEffect(() => {
    if (removed > noted.current) noteRemoved(removed - noted.current);
    noted.current = removed;
  }, [removed, noteRemoved]);
}

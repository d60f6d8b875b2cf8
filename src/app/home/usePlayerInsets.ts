import { useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { saveVideoStatusBarLandscapeButton, saveVideoStatusBarPortraitTop } from '#/store/slices/microReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';

/** The short-video players place their controls by the insets of both orientations, of which only one is known. */
export function usePlayerInsets() {
  const dispatch = useAppDispatch();
  const isFull = useAppSelector(({ microReducer }) => microReducer.isFull);
  const { top, bottom } = useSafeAreaInsets();

  useEffect(() => {
    if (top && !isFull) dispatch(saveVideoStatusBarPortraitTop(top));
    if (bottom && isFull) dispatch(saveVideoStatusBarLandscapeButton(bottom));
  }, [top, bottom, isFull, dispatch]);
}

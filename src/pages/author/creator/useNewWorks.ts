import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { toRestorePublishStatus } from '#/store/slices/publisherReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';

/** Calls `onPublished` when the user returns to the screen after publishing something. */
export function useNewWorks(onPublished: () => void) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const hasPublished = useAppSelector(({ publisherReducer }) => Object.values(publisherReducer).includes(true));
  const report = useEffectEvent(() => {
    onPublished();
    dispatch(toRestorePublishStatus());
  });
  useEffect(() => {
    if (isFocused && hasPublished) report();
  }, [isFocused, hasPublished]);
}

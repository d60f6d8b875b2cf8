import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { ignoreError } from '#/platform/ignoreError';
import { type AppDispatch, useAppDispatch } from '#/store/store';

/** Reloads a part of the wallet whenever the screen gets focus. */
export function useFreshWallet(load: (dispatch: AppDispatch) => Promise<unknown>) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) load(dispatch).catch(ignoreError);
  }, [isFocused, load, dispatch]);
}

import { useEffect } from 'react';
import { ignoreError } from '#/platform/ignoreError';
import { getAccountStats } from '#/store/slices/userReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';

/** The user's figures at the shop service. Web pages open these screens before any other has loaded them. */
export function useAccountStats() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(getAccountStats()).catch(ignoreError);
  }, [dispatch]);
  return useAppSelector(({ userReducer }) => userReducer.accountStats || undefined);
}

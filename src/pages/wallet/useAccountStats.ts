import { useEffect } from 'react';
import { reportError } from '#/platform/reportError';
import { getAccountStats } from '#/store/slices/userReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';

/** The user's account figures from the shop service, loaded here because web pages can open these screens directly. */
export function useAccountStats() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(getAccountStats()).catch(reportError);
  }, [dispatch]);
  return useAppSelector(({ userReducer }) => userReducer.accountStats || undefined);
}

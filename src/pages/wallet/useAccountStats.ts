import { useRequest } from '#/loading';
import { getAccountStats } from '#/store/slices/userReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';

/** The user's account figures from the shop service, loaded here because web pages can open these screens directly. */
export function useAccountStats() {
  const dispatch = useAppDispatch();
  useRequest(() => dispatch(getAccountStats()));
  return useAppSelector(({ userReducer }) => userReducer.accountStats || undefined);
}

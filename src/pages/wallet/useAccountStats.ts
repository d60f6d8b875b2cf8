import { useRequest } from '#/loading';
import { getAccountStats } from '#/store/slices/userReducer';
import { type RootState, useAppDispatch, useAppSelector } from '#/store/store';

export const selectAccountStats = ({ userReducer }: RootState) => userReducer.accountStats || undefined;

/** The user's account figures from the shop service, loaded here because web pages can open these screens directly. */
export function useAccountStats() {
  const dispatch = useAppDispatch();
  useRequest(() => dispatch(getAccountStats()));
  return useAppSelector(selectAccountStats);
}

import { statusOf } from '#/components';
import { useRequest } from '#/loading';
import { frontRoute } from '#/navigation';
import { attempt } from '#/net/attempt';
import { currentLogin } from '#/net/session';
import { useViewer } from '#/store/logins';
import { getUser } from '#/store/slices/userReducer';
import { type RootState, store, useAppSelector } from '#/store/store';
import { notices } from '#/utils/notices';
import { loadUserInfo } from './loadAccount';
import { isShopUserPending, isUserPending } from './membership';

/**
 * Lets a press wait for a record of the user that has not loaded yet. Resolves with whether the press may go on: false
 * if the record cannot be loaded, which the user is told, or if the user has left the screen or signed out meanwhile.
 * Guests have no record, so their presses never wait.
 */
async function awaitRecord(isMissing: (state: RootState) => boolean, load: () => Promise<unknown>) {
  if (!isMissing(store.getState())) return true;
  const login = currentLogin();
  const screen = frontRoute()?.key;
  async function loadRecord() {
    await load();
    if (isMissing(store.getState())) throw new Error('The answer holds no record of the user');
  }
  const done = await notices.showLoadingWhile(() => attempt(loadRecord, '加載失敗，請稍後再試'));
  return done !== undefined && login.isCurrent() && frontRoute()?.key === screen;
}

/** For presses that need the user's record in the main service, which holds their name and membership. */
export const awaitUser = () => awaitRecord(isUserPending, () => store.dispatch(loadUserInfo()));

/** For presses that need the user's profile in the shop service. */
export const awaitShopUser = () => awaitRecord(isShopUserPending, () => store.dispatch(getUser()));

/** The loading or error state of the user's record, for what needs it; false once it has loaded, and for guests. */
export function useStatusUntilUser() {
  const isMissing = useAppSelector(isUserPending);
  const { isLoading, reason, reload } = useRequest(() => store.dispatch(loadUserInfo()), {
    key: useViewer(),
    enabled: isMissing,
  });
  // An answer without a record counts as a failure, too.
  return isMissing && statusOf({ value: undefined, isLoading, hasFailed: !isLoading, reason, reload });
}

import type { UserInfo } from '#/net/contract/account';
import { useShopUser } from '#/store/selectors';
import { type RootState, store, useAppSelector } from '#/store/store';
import { MEMBER_LEVEL } from '#/utils/figures/shopLevel';
import { readTime } from '#/utils/time/time';

/** Whether somebody is signed in whose record has not loaded yet. */
export const isUserPending = ({ authReducer, omuReducer }: RootState) =>
  authReducer.isLogin && omuReducer.userInfo.ID === undefined;

/** Whether somebody is signed in whose profile in the shop service has not loaded yet. */
export const isShopUserPending = ({ authReducer, userReducer: { userData } }: RootState) =>
  authReducer.isLogin && (!userData || userData.id === undefined);

/** Whether the user has, or once had, a VIP membership of the main service, which may send the level as text. */
export const hasHadVip = ({ Level }: Partial<UserInfo>) => Number(Level) === 2;

/** Whether the user has a membership that has not expired. Without a valid date (`NaN`) it never does. */
function selectIsVip({ omuReducer: { userInfo } }: RootState) {
  const hasExpired = readTime(userInfo.VipExpire) < Date.now();
  return hasHadVip(userInfo) && !hasExpired;
}

export const isValidVip = () => selectIsVip(store.getState());

/** Like `isValidVip`, but undefined until the user's record has loaded. */
export const useIsVip = () => useAppSelector((state) => (isUserPending(state) ? undefined : selectIsVip(state)));

/** The user's id in the shop service; undefined until loaded. */
export const useShopUserId = () => useShopUser()?.id;

/** The user's level in the shop service; without one the user counts as an ordinary member. */
export const useShopLevel = () => useShopUser()?.level || MEMBER_LEVEL;

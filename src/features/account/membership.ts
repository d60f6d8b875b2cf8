import type { UserInfo } from '#/net/contract/account';
import { useShopUser } from '#/store/selectors';
import { type RootState, store, useAppSelector } from '#/store/store';
import { MEMBER_LEVEL } from '#/utils/figures/shopLevel';
import { readTime } from '#/utils/time/time';

/** Whether the user has, or once had, a VIP membership of the main service. */
export const hasHadVip = ({ Level }: Partial<UserInfo>) => Number(Level) === 2;

/** A membership without a valid date does not expire: its time is `NaN`, which is never smaller. */
const selectIsVip = ({ omuReducer: { userInfo } }: RootState) =>
  hasHadVip(userInfo) && !(readTime(userInfo.VipExpire) < Date.now());

/** Whether the user has a membership that has not expired. */
export const isValidVip = () => selectIsVip(store.getState());

/** Whether somebody is signed in whose record has not loaded yet. */
export const isUserPending = ({ authReducer, omuReducer }: RootState) =>
  authReducer.isLogin && omuReducer.userInfo.ID === undefined;

/** Whether somebody is signed in whose profile in the shop service has not loaded yet. */
export const isShopUserPending = ({ authReducer, userReducer: { userData } }: RootState) =>
  authReducer.isLogin && (!userData || userData.id === undefined);

/** Like `isValidVip`, but undefined until the user's record has loaded. */
export const useIsVip = () => useAppSelector((state) => (isUserPending(state) ? undefined : selectIsVip(state)));

/** The user's id in the shop service; undefined until loaded. */
export const useShopUserId = () => useShopUser()?.id;

/** The user's level in the shop service; without one the user counts as an ordinary member. */
export const useShopLevel = () => useShopUser()?.level || MEMBER_LEVEL;

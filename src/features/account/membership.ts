import { useShopUser } from '#/store/selectors';
import { type RootState, store, useAppSelector } from '#/store/store';
import { MEMBER_LEVEL } from '#/utils/figures/shopLevel';
import { readTime } from '#/utils/time/time';

/** Whether the user is a VIP of the main service whose membership has not ended. */
export const isValidVip = () => selectIsVip(store.getState());

export const useIsVip = () => useAppSelector(selectIsVip);

const selectIsVip = ({ omuReducer: { userInfo } }: RootState) =>
  Number(userInfo.Level) === 2 && !(readTime(userInfo.VipExpire) < Date.now());

/** The user's id in the shop service, once that has told it. */
export const useShopUserId = () => useShopUser()?.id;

/** The user's level in the shop service; who has none counts as an ordinary member. */
export const useShopLevel = () =>
  useAppSelector(({ userReducer: { userData } }) => (userData && userData.level) || MEMBER_LEVEL);

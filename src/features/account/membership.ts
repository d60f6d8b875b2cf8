import dayjs from 'dayjs';
import { store, useAppSelector } from '#/store/store';
import { MEMBER_LEVEL } from '#/utils/shopLevel';

/** Whether the user is a VIP of the main service whose membership has not ended. */
export function isValidVip() {
  const { Level, VipExpire } = store.getState().omuReducer.userInfo;
  return Number(Level) === 2 && !dayjs().isAfter(VipExpire);
}

/** The user's level in the shop service; who has none counts as an ordinary member. */
export const useShopLevel = () =>
  useAppSelector(({ userReducer: { userData } }) => (userData && userData.level) || MEMBER_LEVEL);

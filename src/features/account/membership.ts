import dayjs from 'dayjs';
import { store } from '#/store/store';

/** Whether the user is a VIP of the main service whose membership has not ended. */
export function isValidVip() {
  const { Level, VipExpire } = store.getState().omuReducer.userInfo;
  return Number(Level) === 2 && !dayjs().isAfter(VipExpire);
}

function shopLevel() {
  const { userData } = store.getState().userReducer;
  return (userData && userData.level) || 0;
}

export const isShopOwner = () => shopLevel() >= 21;
export const isLianSuoShopOwner = () => shopLevel() === 31;
export const isPartner = () => shopLevel() === 32;

export { loadAccount, loadUserInfo, requestSaveAuth } from './loadAccount';
export { askToSignIn } from './askToSignIn';
export { describeMembership, isMember } from './describeMembership';
export { isValidVip, useIsVip, useShopLevel, useShopUserId } from './membership';
export { isForVip, mayWatch } from './permission';
export { updateProfile } from './profile';
export { SharedLogin } from './SharedLogin';
export { useFreshAccount } from './useFreshAccount';
export { useSendVerifyCode } from './useSendVerifyCode';

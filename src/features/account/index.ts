export { loadAccount, loadUserInfo, requestSaveAuth } from './loadAccount';
export { isValidVip, useShopLevel } from './membership';
export { updateProfile } from './profile';
export { SharedLogin } from './SharedLogin';
export { useSendVerifyCode } from './useSendVerifyCode';

export { isValidVip, useShopLevel } from './membership';
export { updateProfile } from './profile';
export { SharedLogin } from './SharedLogin';
export { requestSaveAuth } from './shopLogin';
export { useSendVerifyCode } from './useSendVerifyCode';

import { shop, shopList } from './endpoint';

export const postToken2Token = shop('POST /c/tt/token2token');
export const postLoginSms = shop('POST /c/login/phonenum');
export const postSignSms = shop('POST /c/signup/phonenum');
export const postScode = shop('POST /c/code/sms');
export const postWechatLogin = shop('POST /c/auth/wechat/app');

export const getMyInfo = shop('GET /c/my/info');
export const updateUser = shop('PUT /c/my/info');
export const deleteUser = shop('DELETE /c/my/info');
export const updatePhone = shop('PUT /c/users/updatePhone');
export const updateMyBindAddress = shop('PUT /c/my/bindAddress');
export const getLocationInfo = shop('GET /c/localtion/info');

export const postBindInvite = shop('POST /c/users/bindInviteCode');
export const getUserInviteCode = shop('GET /c/users/inviteCode/:code');
export const putInviterCode = shop('PUT /c/my/inviterCode');
export const postMPCode = shop('POST /c/wxlite/qr');

export const getMyStats = shop('GET /c/stats/my');
export const getStats = shop('GET /c/stats/my/data');
export const getStatsIncome = shop('GET /c/stats/my/incomeData');
export const getUserProfitDetail = shop('GET /c/income/my/detail');
export const getUserHomeFans = shop('GET /c/home/fan');

export const getUserDeduction = shop('GET /c/deduction/details');
export const getUserDeductionDetail = shopList('GET /c/deduction/list');
export const getUserHomePollen = shop('GET /c/home/pollen');
export const getUserPollenDetail = shopList('GET /c/pollens');
export const getUserHoneyInfo = shop('GET /c/home/honey');
export const getUserHoneyDetail = shop('GET /c/honeys');
export const postUserHoneyInfo = shop('POST /c/honeys');
export const getUserHomeMoney = shop('GET /c/home/money');
export const getUserHomeMoneyDetail = shop('GET /c/moneys');

export const getShopConfig = shop('GET /c/sysconfigs/all');
export const getUpdata = shop('GET /c/updates');
export const getListGuides = shop('GET /c/guides');

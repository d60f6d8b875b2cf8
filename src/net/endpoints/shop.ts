import { shop } from './endpoint';

export const postToken2Token = shop('POST /c/tt/token2token');
export const getMyInfo = shop('GET /c/my/info');
export const getMyStats = shop('GET /c/stats/my');
export const getStats = shop('GET /c/stats/my/data');
export const getShopConfig = shop('GET /c/sysconfigs/all');
export const getUpdates = shop('GET /c/updates');

export const getUserDeduction = shop('GET /c/deduction/details');
export const getUserDeductionDetail = shop('GET /c/deduction/list');
export const getUserHomePollen = shop('GET /c/home/pollen');
export const getUserPollenDetail = shop('GET /c/pollens');
export const getUserHoneyInfo = shop('GET /c/home/honey');
export const getUserHomeFans = shop('GET /c/home/fan');

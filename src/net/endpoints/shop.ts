import { shop } from './endpoint';

export const postToken2Token = shop('POST /c/tt/token2token');
export const getMyInfo = shop('GET /c/my/info');
export const getMyStats = shop('GET /c/stats/my');
export const getStats = shop('GET /c/stats/my/data');
export const getShopConfig = shop('GET /c/sysconfigs/all');

export const getReceivers = shop('GET /c/receivers');
export const getRegions = shop('GET /c/regions/all');

export const getBanner = shop('GET /c/banners');
export const getGatherList = shop('GET /c/gathers');
export const getGiftList = shop('GET /c/liveGifts');
export const getCarts = shop('GET /c/shopCar/query');
export const updateCartNumber = shop('PUT /c/shopCar/update');

import { shop } from './endpoint';

export const getBanner = shop('GET /c/banners');
export const getGatherList = shop('GET /c/gathers');
export const getHomeActivities = shop('GET /c/home/activities');
export const getCategories = shop('GET /c/categories');
export const getItemsGather = shop('GET /c/items/gather');
export const getItemsGatherMix = shop('GET /c/items/gatherMix');
export const getSelfDetail = shop('GET /c/items/self/one/:id');

export const getGiftKinds = shop('GET /c/giftKinds');
export const getGameAreas = shop('GET /c/gameAreas');

export const getCarts = shop('GET /c/shopCar/query');
export const getCartProList = shop('POST /c/skus/self');
export const updateCartNumber = shop('PUT /c/shopCar/update');
export const getOrderFreight = shop('GET /c/freight/query');

export const getTPWD = shop('GET /c/items/top/tpwd');
export const getAuthUrl = shop('GET /c/auth/top/url');

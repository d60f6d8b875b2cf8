import { shop, shopList } from './endpoint';

export const getBanner = shopList('GET /c/banners');
export const getHomeActivities = shop('GET /c/home/activities');
export const getCategories = shopList('GET /c/categories');

export const getGatherList = shopList('GET /c/gathers');
export const getItemsGather = shopList('GET /c/items/gather');
export const getRecommendProduct = getItemsGather;
export const getItemsGatherMix = shopList('GET /c/items/gatherMix');
export const getSelfDetail = shop('GET /c/items/self/one/:id');
export const getSearchSelfProduct = shopList('GET /c/items/search');

export const getCarts = shop('GET /c/shopCar/query');
export const getCartProList = shop('POST /c/skus/self');
export const updateCartNumber = shop('PUT /c/shopCar/update');
export const getOrderFreight = shop('GET /c/freight/query');
export const getDeduction = shop('GET /c/deduction');

export const getProductHome = shop('GET /c/items/top');
export const getTPWD = shop('GET /c/items/top/tpwd');
export const getAuthTop = shop('GET /c/auth/top/url');
export const getBijiaBrands = shop('GET /c/comparison/brands');

import { shop, shopList } from './endpoint';

export const getLivePlayer = shop('GET /c/livePlayer');
export const getLivePlayerInfo = shop('GET /c/livePlayer/info/:id');
export const getLivePlayerFollow = shop('GET /c/livePlayer/follow');
export const getLivePlayerFollowLive = shop('GET /c/livePlayer/follow/live');
export const getLivePlayerFans = shop('GET /c/livePlayer/fans');
export const putLiveFollow = shop('PUT /c/liveFollow');
export const getLiveAnchor = shop('GET /c/liveAnchor/:id');
export const getLiveCategories = shopList('GET /c/liveCategories');

export const createLive = shop('POST /c/live');
export const getLive = shop('GET /c/live');
export const getLiveDetail = shop('GET /c/live/:id');
export const deleteLive = shop('DELETE /c/live/:id');
export const getLiveUrl = shop('GET /c/live/:id/url');
export const startPusher = shop('PUT /c/live/:id/start');
export const sendHeartbeat = shop('PUT /c/live/:id/heartbeat');
export const stopPusher = shop('PUT /c/live/:id/end');

export const getLiveAuthentication = shop('GET /c/live/authentication');
export const postLiveAuthentication = shop('POST /c/live/authentication');
export const putLiveAuthentication = shop('PUT /c/live/authentication');

export const getLiveProduct = shop('GET /c/user/Live/sitems');
export const postLiveProduct = shop('POST /c/user/Live/sitems');
export const getShopProduct = shop('GET /c/user/shop/sitems');
export const postShopProduct = shop('POST /c/user/shop/sitems');

export const getAnchorIncomeList = shopList('GET /c/orders/gift/anchorMoney');
export const getGiftRewardList = shopList('GET /c/user/gift/list');
export const getRechargeList = shop('GET /c/recharge/list');

import { shop, shopList } from './endpoint';

export const submitOrder = shop('POST /c/orders/self');
export const postPaySelfOrders = shop('POST /c/orders/self/pay');
export const getUserOrderList = shopList('GET /c/orders/self');
export const getOrderDetail = shop('GET /c/order/:id');
export const getExpressDetail = shop('GET /c/order/:id/delivery');
export const cancelSelfOrder = shop('POST /c/orders/self/cancel');
export const deleteSelfOrder = shop('POST /c/orders/self/delete');
export const confirmSelfOrder = shop('POST /c/orders/self/sign');
export const putOrderReceiver = shop('PUT /c/orders/receivers');

export const phonePay = shop('POST /c/orders/self');
export const phonePayNotify = shop('POST /c/ofpay/notify');

export const getRechargeConfig = shopList('GET /c/recharge/config');
export const postRechargeBalance = shop('POST /c/recharge/balance');
export const postRechargePay = shop('POST /c/recharge/pay');

export const postWithdraw = shop('POST /c/withdraws/liveplayer');
export const getWithdrawFee = shop('GET /c/withdraw/withdrawalFee');
export const getWithdrawList = shop('GET /c/withdraws/liveplayer/list');
export const getAnchorWithdrawList = () => getWithdrawList();
export const addWithdraws = shop('POST /c/withdraws');
export const addWePayWithdraws = shop('POST /c/withdraws/channel');
export const getAllWithdraws = shop('GET /c/withdraws');

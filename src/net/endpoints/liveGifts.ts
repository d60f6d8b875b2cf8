import { shop } from './endpoint';

export const getGiftList = shop('GET /c/liveGifts');
export const postGiftOrder = shop('POST /c/orders/gift');
export const postGiftOrderPay = shop('POST /c/orders/gift/pay');

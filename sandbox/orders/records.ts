import type { SelfOrder, SelfOrderSku } from '#/net/contract/orders';

export const SHOPS = { own: 1, taobao: 2, jd: 3 };
export const KINDS = { goods: 2, topUp: 3 };

/** An order as stored by the shop. */
export interface StoredOrder extends SelfOrder {
  Skus?: Line[];
}

/** Top-ups and products of outside shops have no SKU. */
export type Line = SelfOrderSku & { skuId?: number };

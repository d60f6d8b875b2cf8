import type { SelfOrder, SelfOrderSku } from '#/net/contract/orders';

/** An order as stored by the shop. */
export interface StoredOrder extends SelfOrder {
  Skus?: Line[];
}

export type Line = SelfOrderSku & { skuId?: number };

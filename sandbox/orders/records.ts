import type { SelfOrder, SelfOrderSku } from '#/net/contract/orders';

/** An order as the shop keeps it: its lines know what they took off the shelves. */
export interface StoredOrder extends SelfOrder {
  Skus?: Line[];
}

export type Line = SelfOrderSku & { skuId?: number };

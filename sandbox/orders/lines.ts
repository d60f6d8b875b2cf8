import type { Sku } from '#/net/contract/mall';
import type { SelfOrder, SelfOrderSku } from '#/net/contract/orders';

/** An order as the shop keeps it: its lines know what they took off the shelves. */
export interface StoredOrder extends SelfOrder {
  Skus?: Line[];
}

export type Line = SelfOrderSku & { skuId?: number };

export const toLine = ({ id, sitemId, name, attrText, image, price }: Sku, num: number): Line => ({
  ...{ skuId: id, itemId: sitemId, name, image, num, price },
  // The numbers only put a product's attributes in their order.
  attrText: attrText.replace(/\d+_/g, ''),
});

import type { Sku } from '#/net/contract/mall';
import type { SelfOrder, SelfOrderSku } from '#/net/contract/orders';
import { plainAttributes } from '../mall/stock';

/** An order as the shop keeps it: its lines know what they took off the shelves. */
export interface StoredOrder extends SelfOrder {
  Skus?: Line[];
}

export type Line = SelfOrderSku & { skuId?: number };

export const toLine = ({ id, sitemId, name, image, price, attrText }: Sku, num: number): Line => ({
  ...{ skuId: id, itemId: sitemId, name, image, num, price },
  attrText: plainAttributes(attrText),
});

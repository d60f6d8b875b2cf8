import type { Sku } from '#/net/contract/mall';
import { plainAttributes } from '../mall/stock';
import type { Line } from './records';

export const toLine = ({ id, sitemId, name, image, price, attrText }: Sku, num: number): Line => ({
  skuId: id,
  itemId: sitemId,
  name,
  image,
  num,
  price,
  attrText: plainAttributes(attrText),
});

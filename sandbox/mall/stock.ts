import type { Sku } from '#/net/contract/mall';
import { refuse } from '../service';
import type { World } from '../world';

export const skuOf = (world: World, id: number): Sku =>
  world.products.flatMap(({ Skus }) => Skus).find((sku) => sku.id === id) ?? refuse(404, '商品已下架');

/** Removes the sort numbers from attribute names. */
export const plainAttributes = (attrText: string) => attrText.replace(/\d+_/g, '');

/** Reduces the stock by an order's quantities and returns the SKUs. If one is short, nothing changes. */
export function takeStock(world: World, lines: { id: number; num: number }[]) {
  const taken = lines.map(({ id, num }) => ({ sku: skuOf(world, id), num }));
  // Taken before the check, because several lines may be of the same SKU.
  taken.forEach(({ sku, num }) => (sku.stock -= num));
  const short = taken.find(({ sku }) => sku.stock < 0);
  if (short) {
    taken.forEach(({ sku, num }) => (sku.stock += num));
    refuse(400, `「${short.sku.name}」庫存不足`);
  }
  return taken;
}

/** The delivery fee in cents: one fee for everything that fits into one parcel, plus one for each bulky product. */
export function freightOf(lines: { sku: Sku; num: number }[]) {
  let shared = 0;
  let apart = 0;
  for (const { sku, num } of lines) {
    const { freight = 0, freightType } = sku;
    if (freightType === 1) shared = Math.max(shared, freight);
    else apart += freight * num;
  }
  return shared + apart;
}

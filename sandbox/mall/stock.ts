import type { Sku } from '#/net/contract/mall';
import { refuse } from '../service';
import type { World } from '../world';

export const skuOf = (world: World, id: number): Sku =>
  world.products.flatMap(({ Skus }) => Skus).find((sku) => sku.id === id) ?? refuse(404, '商品已下架');

/** Attributes without the numbers that only put them in their order. */
export const plainAttributes = (attrText: string) => attrText.replace(/\d+_/g, '');

/** Takes an order's pieces off the shelves and gives their SKUs. Where one falls short, nothing is taken. */
export function takeStock(world: World, lines: { id: number; num: number }[]) {
  const taken = lines.map(({ id, num }) => ({ sku: skuOf(world, id), num }));
  taken.forEach(({ sku, num }) => (sku.stock -= num));
  const short = taken.find(({ sku }) => sku.stock < 0);
  if (short) {
    taken.forEach(({ sku, num }) => (sku.stock += num));
    refuse(400, `「${short.sku.name}」庫存不足`);
  }
  return taken;
}

/** Cents: one fee for all that can share a parcel, and that of each piece which cannot. */
export function freightOf(lines: { sku: Sku; num: number }[]) {
  let [shared, apart] = [0, 0];
  for (const { sku, num } of lines) {
    const { freight = 0, freightType } = sku;
    if (freightType === 1) shared = Math.max(shared, freight);
    else apart += freight * num;
  }
  return shared + apart;
}

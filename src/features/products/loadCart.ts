import { getCartProList } from '#/net/endpoints/mall';

/** Loads SKUs by id, without those that are no longer on sale or have no price. */
export async function getProList(skuIds: number[]) {
  if (!skuIds.length) return [];
  const { sitem, skuObj } = await getCartProList({ body: { skuIds } });
  if (!sitem || !skuObj) throw new Error('The service sent no products');
  return sitem.flatMap(({ Skus }) => Skus ?? []).filter(({ id, price }) => id in skuObj && price >= 0);
}

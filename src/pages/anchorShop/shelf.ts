import type { ShopPage } from '#/net/contract/call';
import type { Sitem } from '#/net/contract/mall';
import { getShopProduct } from '#/net/endpoints/live';

/** A page of the products on the anchor's shelf: those on sale, or those taken off. */
export async function getShelfPage(query: ShopPage & { isSale: 0 | 1 }) {
  const { data = [] } = await getShopProduct({ query });
  return data.map(({ Sitem }) => Sitem).filter((product): product is Sitem => !!product);
}

import type { ShopPage } from '#/net/contract/call';
import { getShopProduct } from '#/net/endpoints/live';

/** A page of the products on the anchor's shelf: those on sale, or those taken off. */
export async function getShelfPage(query: ShopPage & { isSale: 0 | 1 }) {
  const { data = [] } = await getShopProduct({ query });
  // A row whose product has left the mall shows nothing, but still fills its page.
  return { rows: data.flatMap(({ Sitem }) => Sitem ?? []), sent: data };
}

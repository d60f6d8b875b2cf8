import { openStandIn } from './standIn';
import type { OutsideShopPage } from './standIns';

/** Shows a shop, an item or an address of the outside shop in its own app. */
export async function openOutsideShop(page: OutsideShopPage) {
  await openStandIn('shop', page);
}

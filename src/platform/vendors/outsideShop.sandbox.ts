import type { OutsideShopPage } from './outsideShop';
import { openStandIn } from './standIn';

export async function openOutsideShop(page: OutsideShopPage) {
  await openStandIn('shop', page);
}

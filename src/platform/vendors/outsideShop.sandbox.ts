import { openStandIn } from './standIn';
import type { OutsideShopPage } from './outsideShop';

export async function openOutsideShop(page: OutsideShopPage) {
  await openStandIn('shop', page);
}

import { notBundled } from './notBundled';

export type OutsideShopPage =
  | { type: 'shop'; payload: { shopId: string } }
  | { type: 'detail'; payload: { itemId: string } }
  | { type: 'url'; payload: { url: string } };

/** Shows a shop, an item or an address of the outside shop in its own app. */
export const openOutsideShop: (page: OutsideShopPage) => Promise<void> = notBundled;

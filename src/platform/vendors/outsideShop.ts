import { notBundled } from './notBundled';

export type OutsideShopPage =
  | { type: 'shop'; payload: { shopId: string } }
  | { type: 'detail'; payload: { itemId: string } }
  | { type: 'url'; payload: { url: string } };

/** Opens a shop, a product or an address in the outside shop's own app. */
export const openOutsideShop: (page: OutsideShopPage) => Promise<void> = notBundled;

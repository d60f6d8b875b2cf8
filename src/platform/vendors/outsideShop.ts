import { openAddress } from '../connections/links';

export type OutsideShopPage =
  | { type: 'shop'; payload: { shopId: string } }
  | { type: 'detail'; payload: { itemId: string } }
  | { type: 'url'; payload: { url: string } };

/**
 * The scheme of the shop's pages, which open in its own app with "taobao:" instead. The page on which users authorise
 * this app is left to browsers, as it leads on to the company's site.
 */
const SHOP_SCHEME = /^https?:(?=\/\/(?!oauth\.)([\w-]+\.)*(taobao|tmall)\.com\/)/i;

function addressOf({ type, payload }: OutsideShopPage) {
  if (type === 'shop') return `https://shop.m.taobao.com/shop/shop_index.htm?shop_id=${payload.shopId}`;
  if (type === 'detail') return `https://item.taobao.com/item.htm?id=${payload.itemId}`;
  // The shop often leaves out the scheme.
  return payload.url.replace(/^\/\//, 'https://');
}

/** Opens a shop, a product or an address in the outside shop's own app, or in the browser if the phone has no such app. */
export async function openOutsideShop(page: OutsideShopPage) {
  const address = addressOf(page);
  await openAddress(address.replace(SHOP_SCHEME, 'taobao:')).catch(() => openAddress(address));
}

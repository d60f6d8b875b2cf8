import type { ListedProduct, ProductAward, Sitem, TaobaoItem } from '#/net/contract/mall';
import { parseObj } from '#/utils/text/json';

/** The data of a product that cards show, for all shops. Amounts are in cents, `rewardGold` in hundredths of a coin. */
export interface Offer {
  id: number;
  isOwn: boolean;
  title: string;
  picture: string | undefined;
  /** Price after the coupon's discount. */
  price: number;
  coupon: number;
  marketPrice: number;
  award?: ProductAward;
  rewardGold?: number;
}

/** The market price; 0 when there is none. */
export const marketPriceOf = ({ extraPrice }: { extraPrice?: string }) => Number(parseObj(extraPrice, 'bazaar')) || 0;

export const isOwnProduct = <Product extends { id?: number }>(
  product: Product,
): product is Extract<Product, { id: number }> => !!product.id;

/** Key of a product in lists that mix both shops. Products of the outside shop have no `id`, and some no address. */
export const keyOfMixed = (product: Sitem | TaobaoItem) =>
  isOwnProduct(product) ? product.id : product.publish_info?.click_url || undefined;

export function offerOf(product: ListedProduct): Offer {
  if (isOwnProduct(product)) {
    const { id, name, thumbnail, price, award, rewardGold } = product;
    return {
      id,
      isOwn: true,
      title: name ?? '',
      picture: thumbnail,
      price: price || 0,
      coupon: 0,
      marketPrice: marketPriceOf(product),
      award,
      rewardGold,
    };
  }
  const { itemId, itemTitle, itemPic, itemPrice, couponMoney } = product;
  const coupon = couponMoney || 0;
  const price = itemPrice ? itemPrice - coupon : 0;
  return { id: itemId, isOwn: false, title: itemTitle ?? '', picture: itemPic, price, coupon, marketPrice: 0 };
}

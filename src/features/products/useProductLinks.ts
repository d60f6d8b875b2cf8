import type { ListedProduct, SelfProduct } from '#/net/contract/mall';
import { isSignedIn } from '#/store/logins';
import { useStackNavigation } from '#/navigation';
import { isOwnProduct, offerOf } from './offer';

interface Purchase {
  skuId: number;
  quantity: number;
  /** The anchor who gets the credit for the sale. */
  anchorId?: number | string;
}

/** The screens that a product's cards and buttons open. */
export function useProductLinks() {
  const navigation = useStackNavigation();
  return {
    openDetail(product: ListedProduct) {
      if (isOwnProduct(product)) {
        const gather = product.GatherSitem && { gatherId: String(product.GatherSitem.gatherId) };
        navigation.push('productDetailSelf', { itemId: String(product.id), ...gather });
      } else if (!isSignedIn()) {
        // Items of outside shops have no page of their own.
        navigation.push('Login');
      }
    },
    openOrder: ({ id, receiptRegion }: SelfProduct, { skuId, quantity, anchorId }: Purchase) =>
      navigation.push('selfProductOrder', {
        spuId: String(id),
        skuId: String(skuId),
        qty: String(quantity),
        receiptRegion,
        ...(anchorId && { anchorId: String(anchorId) }),
      }),
    openPoster: (product: ListedProduct) =>
      navigation.push('productDetailShare', { itemId: String(offerOf(product).id) }),
  };
}

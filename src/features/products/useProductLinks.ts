import { useStackNavigation } from '#/navigation';
import type { ListedProduct, SelfProduct } from '#/net/contract/mall';
import { isSignedIn } from '#/store/logins';
import { isOwnProduct, offerOf } from './offer';

interface Purchase {
  skuId: number;
  quantity: number;
  /** Id of the anchor who gets the commission. */
  anchorId?: number | string;
}

/** Functions that open a product's screens. */
export function useProductLinks() {
  const navigation = useStackNavigation();
  return {
    openDetail(product: ListedProduct) {
      if (isOwnProduct(product)) {
        const gatherParam = product.GatherSitem && { gatherId: String(product.GatherSitem.gatherId) };
        navigation.push('productDetailSelf', { itemId: String(product.id), ...gatherParam });
      } else if (!isSignedIn()) {
        // Products of outside shops have no screen in the app; a press only asks signed-out users to sign in.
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

import type { ListedProduct } from '#/net/contract/mall';
import { isSignedIn } from '#/store/logins';
import { useStackNavigation } from '#/utils/navigation';
import { isOwnProduct, offerOf } from './offer';

/** Where a product's card leads. */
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
    openPoster: (product: ListedProduct) =>
      navigation.push('productDetailShare', { itemId: String(offerOf(product).id) }),
  };
}

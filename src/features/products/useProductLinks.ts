import type { ListedProduct } from '#/net/contract/mall';
import { store } from '#/store/store';
import { useStackNavigation } from '#/utils/navigation';
import { isOwnProduct, offerOf } from './offer';

/** Where a product's card leads. */
export function useProductLinks() {
  const navigation = useStackNavigation();

  function askForLogin() {
    if (!store.getState().authReducer.isLogin) navigation.push('Login');
  }

  return {
    /** Items of outside shops have no page of their own. */
    openDetail(product: ListedProduct) {
      if (!isOwnProduct(product)) return askForLogin();
      const gather = product.GatherSitem && { gatherId: String(product.GatherSitem.gatherId) };
      navigation.push('productDetailSelf', { itemId: String(product.id), ...gather });
    },
    openPoster(product: ListedProduct) {
      if (!store.getState().userReducer.isLogin) return askForLogin();
      navigation.push('productDetailShare', { itemId: String(offerOf(product).id) });
    },
  };
}

import { getCartProList } from '#/net/endpoints/mall';
import { getCartsRedux, noteGoneSkus } from '#/store/slices/productReducer';
import { store } from '#/store/store';
import { mayTell } from '#/utils/notices';
import { waitForAdditions } from './changeCart';

/** Loads SKUs by id, without those that are no longer on sale or have no price. */
export async function getProList(skuIds: number[], options?: { showError: boolean }) {
  if (!skuIds.length) return [];
  const { sitem, skuObj } = await getCartProList({ body: { skuIds }, ...options });
  if (!sitem || !skuObj) throw new Error('The service sent no products');
  return sitem.flatMap(({ Skus }) => Skus ?? []).filter(({ id, price }) => id in skuObj && price >= 0);
}

/**
 * Waits for products that are being added, then loads the cart and its products. The cart's count leaves out those that
 * are no longer on sale. `mayTell` only knows before the first `await` whether errors may be shown.
 */
export async function loadCart(options = { showError: mayTell() }) {
  await waitForAdditions();
  const { value: cart } = await store.dispatch(getCartsRedux(options));
  const inCart = Object.entries(cart?.skus ?? {}).filter(([, count]) => count > 0);
  // An ID that is empty or 0 belongs to no SKU.
  const ids = inCart.map(([id]) => Number(id)).filter(Boolean);
  const skus = await getProList(ids, options);
  store.dispatch(noteGoneSkus(ids.filter((id) => !skus.some((sku) => sku.id === id))));
  return skus;
}

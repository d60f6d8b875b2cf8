import { ignoreError } from '#/platform/ignoreError';
import { getCartsRedux, updateCartNumberRedux } from '#/store/slices/productReducer';
import { store } from '#/store/store';

export interface CartChange {
  skuId: number;
  num: number;
}

/** A change by this number takes the SKU out of the cart. */
export const REMOVAL = -9999;

/**
 * Changes the cart at the service. Each answer is the cart as it was after that one change, and a lost answer tells
 * nothing, so then the cart is loaded again. Rejects when a change has failed.
 */
export async function changeCart(changes: CartChange[]) {
  const failures: unknown[] = [];
  const send = (body: CartChange) =>
    store
      .dispatch(updateCartNumberRedux({ body, showError: false }))
      .catch((failure: unknown) => void failures.push(failure));
  await Promise.all(changes.map(send));
  if (failures.length || changes.length > 1) await store.dispatch(getCartsRedux()).catch(ignoreError);
  if (failures.length) throw failures[0];
}

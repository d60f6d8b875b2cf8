import { inTime } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { getCartsRedux, updateCartNumberRedux } from '#/store/slices/productReducer';
import { store } from '#/store/store';

export interface CartChange {
  skuId: number;
  num: number;
}

/** Quantity change with which the service removes a SKU from the cart. */
export const REMOVAL = -9999;

/** Maximum time in ms for which a product that is being added keeps the cart from loading. */
const PATIENCE = 5000;

let additions: Promise<unknown> = Promise.resolve();

/** Resolves when the service has added all new products to the cart, or takes too long. */
export const waitForAdditions = () => additions;

/**
 * Sends changes of the cart to the service, which returns the new cart after each one. The cart is loaded again after a
 * failure, and after several changes, whose answers can arrive in any order. Rejects when a change has failed.
 */
export async function changeCart(changes: CartChange[]) {
  const { skus } = store.getState().productReducer.cartList;
  const mayAdd = changes.some(({ skuId }) => !skus?.[skuId]);
  const failures: unknown[] = [];
  // The store's requests reject when they fail, unlike thunks of Redux Toolkit.
  const send = (body: CartChange) =>
    store
      .dispatch(updateCartNumberRedux({ body, showError: false }))
      .catch((failure: unknown) => void failures.push(failure));
  const sent = Promise.all(changes.map(send));
  // Set before the first `await`, so that a cart that opens at once waits for the new products.
  if (mayAdd) additions = Promise.all([additions, inTime(sent, PATIENCE)]);
  await sent;
  if (failures.length || changes.length > 1)
    await store.dispatch(getCartsRedux({ showError: false })).catch(reportError);
  if (failures.length) throw failures[0];
}

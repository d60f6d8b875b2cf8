import { ignoreError } from '#/platform/ignoreError';
import { getCartsRedux, updateCartNumberRedux } from '#/store/slices/productReducer';
import { store } from '#/store/store';

export interface CartChange {
  skuId: number;
  num: number;
}

/** A change by this number takes the SKU out of the cart. */
export const REMOVAL = -9999;

let underWay = 0;
let areSeveral = false;

/**
 * Changes the cart at the service. Each answer holds the cart as it then was, and one may overtake another: the last
 * of several loads it once more. Rejects when a change has failed, after all have ended.
 */
export async function changeCart(changes: CartChange[]) {
  const failures: unknown[] = [];
  underWay += changes.length;
  areSeveral ||= underWay > 1;
  const send = (body: CartChange) =>
    store
      .dispatch(updateCartNumberRedux({ body, showError: false }))
      .catch((failure: unknown) => void failures.push(failure))
      .finally(() => void (underWay -= 1));
  await Promise.all(changes.map(send));

  if (areSeveral && !underWay) {
    areSeveral = false;
    await store.dispatch(getCartsRedux()).catch(ignoreError);
  }
  if (failures.length) throw failures[0];
}

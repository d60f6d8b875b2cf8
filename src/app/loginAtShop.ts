import { requestSaveAuth } from '#/features/account';
import { shopAuth } from '#/net/session';
import { store } from '#/store/store';

export async function loginAtShop() {
  // The shop login may have completed while this module was loading.
  if (!shopAuth.token) await store.dispatch(requestSaveAuth());
}

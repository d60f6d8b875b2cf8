import { requestSaveAuth } from '#/features/account';
import { shopAuth } from '#/net/session';
import { store } from '#/store/store';

export async function loginAtShop() {
  // It may have come while this file was fetched.
  if (!shopAuth.token) await store.dispatch(requestSaveAuth());
}

import { kitNotices } from '#/components';
import { requestSaveAuth } from '#/features/account';
import { connectSession } from '#/store/session';
import { store } from '#/store/store';
import { connectNotices } from '#/utils/notices';

/** Hands the lower layers what they need of the upper ones. */
export function connectServices() {
  connectNotices(kitNotices);
  connectSession({
    logoutOfChat: async () => (await import('./logoutOfChat')).logoutOfChat(),
    loginAtShop: () => store.dispatch(requestSaveAuth()),
  });
}

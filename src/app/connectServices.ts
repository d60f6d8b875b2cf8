import { kitNotices } from '#/components';
import { connectSession } from '#/store/session';
import { connectNotices } from '#/utils/notices';

/** Hands the lower layers what they need of the upper ones. */
export function connectServices() {
  connectNotices(kitNotices);
  connectSession({
    logoutOfChat: async () => (await import('./logoutOfChat')).logoutOfChat(),
    loginAtShop: async () => (await import('./loginAtShop')).loginAtShop(),
  });
}

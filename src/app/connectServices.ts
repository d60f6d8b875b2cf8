import { hideOverlays, kitNotices } from '#/components';
import { beforeLoginEnds } from '#/store/logins';
import { connectSession } from '#/store/session';
import { connectNotices } from '#/utils/notices';

/** Passes functions of the upper layers to the lower ones, which must not import them. */
export function connectServices() {
  connectNotices(kitNotices);
  beforeLoginEnds(hideOverlays);
  connectSession({
    loginAtShop: async () => (await import('./loginAtShop')).loginAtShop(),
  });
}

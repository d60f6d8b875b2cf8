import { kitNotices } from '#/components/overlays/kitNotices';
import { connectSession } from '#/store/session';
import { connectNotices } from '#/utils/notices';

/** Hands the lower layers what they need of the upper ones. */
export function connectServices() {
  connectNotices(kitNotices);
  connectSession({ logoutOfChat: async () => {} });
}

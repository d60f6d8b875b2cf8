import { openStandIn } from './standIn';
import type { AppShare } from './standIns';

export async function shareToApp(share: AppShare) {
  await openStandIn('share', share);
}

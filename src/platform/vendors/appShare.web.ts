import type { AppShare } from './appShare';
import { openStandIn } from './standIn';

export async function shareToApp(share: AppShare) {
  await openStandIn('share', share);
}

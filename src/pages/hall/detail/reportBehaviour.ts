import type { ResourceID } from '#/net/contract/hall';
import { postRecommendStat } from '#/net/endpoints/hall';
import { reportError } from '#/platform/reportError';

type Behaviour = 'expose' | 'click' | 'like' | 'unlike' | 'collect' | 'comment';

/** Reports that a programme was shown, or what the user did with it, for better recommendations. */
export function reportBehaviour(ItemId: ResourceID, BhvType: Behaviour) {
  postRecommendStat({ body: { ItemId, BhvType, ItemType: 'screen' }, showError: false }).catch(reportError);
}

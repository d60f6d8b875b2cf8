import type { LiveFilter } from '#/net/contract/liveRooms';
import { LIVE_KIND } from '../liveStatus';

export const [RECOMMENDED, HOT, FOLLOWED] = [1, 2, 3] as const;
export type SquareTab = typeof RECOMMENDED | typeof HOT | typeof FOLLOWED;

/** The app's own category, which stands for all shop lives. */
export const SHOP_CATEGORY_ID = 0;

/** `undefined` for the followed anchors, whose rooms have an endpoint of their own. */
export function filterOf(tab: SquareTab, categoryId: number | undefined): LiveFilter | undefined {
  if (tab === FOLLOWED) return undefined;
  if (categoryId === SHOP_CATEGORY_ID) return { focus: tab, kind: LIVE_KIND.shop };
  return { focus: tab, kind: LIVE_KIND.entertainment, categoryId };
}

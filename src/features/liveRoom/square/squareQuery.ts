import type { LiveFilter } from '#/net/contract/liveRooms';
import { LIVE_KIND } from '../liveStatus';

export const [RECOMMENDED, HOT, FOLLOWED] = [1, 2, 3] as const;
export type SquareTab = typeof RECOMMENDED | typeof HOT | typeof FOLLOWED;

/** Id of a category added by the app, with all lives that sell products. */
export const SHOP_CATEGORY_ID = 0;

/**
 * The filter for a tab of the live square; `undefined` for followed anchors, whose lives have an endpoint of their own.
 */
export function filterOf(tab: SquareTab, categoryId: number | undefined): LiveFilter | undefined {
  if (tab === FOLLOWED) return undefined;
  if (categoryId === SHOP_CATEGORY_ID) return { focus: tab, kind: LIVE_KIND.shop };
  return { focus: tab, kind: LIVE_KIND.entertainment, categoryId };
}

import type { ContentItem, RecommendPage } from '#/net/contract/items';
import { HOUR } from '../durations';
import { KIND } from './categories';

export const FOLLOWED_CHANNEL = 5;

/** How widely an item is read for its age. */
export const heatOf = ({ ReadCount = 0, PublishTime }: ContentItem, now: number) =>
  ReadCount / (now / 1000 - PublishTime + (2 * HOUR) / 1000);

/** Sorts the newest items as the recommendations would. */
export function recommend(latest: ContentItem[], { CategoryID, CategoryKind, ItemID }: RecommendPage, now: number) {
  if (CategoryID === FOLLOWED_CHANNEL) return latest.filter(({ AttentionStatus }) => AttentionStatus === 2);
  if (CategoryKind !== KIND.news) return latest;

  const read = latest.find(({ ID }) => ID === Number(ItemID));
  const weight = (item: ContentItem) => (read ? Number(item.CategoryID === read.CategoryID) : heatOf(item, now));
  return [...latest].sort((a, b) => weight(b) - weight(a));
}

import type { ContentItem, RecommendPage } from '#/net/contract/items';
import { HOUR } from '../durations';

export const FOLLOWED_CHANNEL = 5;
const NEWS = 5;

/** Sorts the newest items as the recommendations would. */
export function recommend(latest: ContentItem[], { CategoryID, CategoryKind, ItemID }: RecommendPage) {
  if (CategoryID === FOLLOWED_CHANNEL) return latest.filter(({ AttentionStatus }) => AttentionStatus === 2);
  if (CategoryKind !== NEWS) return latest;

  const read = latest.find(({ ID }) => ID === Number(ItemID));
  const newest = latest[0]?.PublishTime ?? 0;
  const weight = (item: ContentItem) =>
    read
      ? Number(item.CategoryID === read.CategoryID)
      : (item.ReadCount ?? 0) / (newest - item.PublishTime + (12 * HOUR) / 1000);
  return [...latest].sort((a, b) => weight(b) - weight(a));
}

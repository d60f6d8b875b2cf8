import type { ContentItem, RecommendPage } from '#/net/contract/items';
import { HOUR } from '../durations';
import { KIND } from './categories';

/** Sorts items by their reads in relation to their age. */
export function hottestFirst(items: ContentItem[], now: number) {
  // Two hours are added to the age, since the first few reads of a new item would outweigh all others.
  const heatOf = ({ ReadCount = 0, PublishTime }: ContentItem) => ReadCount / (now - PublishTime * 1000 + 2 * HOUR);
  return [...items].sort((a, b) => heatOf(b) - heatOf(a));
}

/** Sorts items, which come newest first, as the recommendations would. */
export function recommend(items: ContentItem[], { CategoryKind, ItemID }: RecommendPage, now: number) {
  if (CategoryKind !== KIND.news) return items;
  const read = items.find(({ ID }) => ID === Number(ItemID));
  if (!read) return hottestFirst(items, now);
  const isRelated = ({ CategoryID }: ContentItem) => CategoryID === read.CategoryID;
  return [...items.filter(isRelated), ...items.filter((item) => !isRelated(item))];
}

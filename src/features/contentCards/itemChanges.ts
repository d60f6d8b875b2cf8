import type { ContentItem } from '#/net/contract/items';

export const LIKED = 1;
export const NOT_LIKED = 2;

/** What the user can do to an item. */
export const ItemChange = { follow: 1, like: 2, comment: 3, delete: 4 } as const;

type Kind = (typeof ItemChange)[keyof typeof ItemChange];

/** `value` is the new `AttentionStatus` or `LikeType`; `count` the likes after the change, where they are known. */
export type ItemReport = [kind: Kind, ID: number, value?: number, count?: number];

/** How cards and pages notify their list. */
export type OnItemChange = (...report: ItemReport) => void;

/** A like that is reported twice counts once. */
export function withLike(item: ContentItem, LikeType: number | undefined, count?: number): ContentItem {
  const step = Number(LikeType === LIKED) - Number(item.LikeType === LIKED);
  return { ...item, LikeType, LikeNum: count ?? Math.max(0, (item.LikeNum ?? 0) + step) };
}

/** The item after a change that was made to it. */
export function changedItem(item: ContentItem, ...[kind, , value, count]: ItemReport): ContentItem {
  if (kind === ItemChange.follow) return { ...item, AttentionStatus: value };
  if (kind === ItemChange.like) return withLike(item, value, count);
  if (kind === ItemChange.comment) return { ...item, CommentCount: (item.CommentCount ?? 0) + 1 };
  return item;
}

/** A list after a change to one of its items. A follow holds for all items of that author. */
export function changedItems(items: readonly ContentItem[], ...report: ItemReport) {
  const [kind, ID] = report;
  const subject = items.find((item) => item.ID === ID);
  if (!subject) return items;
  if (kind === ItemChange.delete) return items.filter((item) => item.ID !== ID);
  const isMeant = (item: ContentItem) => (kind === ItemChange.follow ? item.UserID === subject.UserID : item.ID === ID);
  return items.map((item) => (isMeant(item) ? changedItem(item, ...report) : item));
}

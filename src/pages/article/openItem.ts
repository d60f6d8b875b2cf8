import { isVideo } from '#/features/contentCards';
import { toPush } from '#/navigation';
import type { ContentItem } from '#/net/contract/items';

export const routeOf = (item: ContentItem) =>
  [isVideo(item) ? 'VideoDetail' : 'ArticleDetail', { ID: item.ID, CategoryID: item.CategoryID }] as const;

export const openItem = (item: ContentItem) => toPush(...routeOf(item));

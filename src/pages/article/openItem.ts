import { isVideo } from '#/features/contentCards';
import type { ContentItem } from '#/net/contract/items';
import { toPush } from '#/navigation';

export const routeOf = (item: ContentItem) =>
  [isVideo(item) ? 'VideoDetail' : 'ArticleDetail', { ID: item.ID, CategoryID: item.CategoryID }] as const;

export const openItem = (item: ContentItem) => toPush(...routeOf(item));

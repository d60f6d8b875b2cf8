import { toPush } from '#/navigation';
import type { ContentItem } from '#/net/contract/items';
import { isMicroHeadline, isVideo, microNewsParams } from './contentItem';

/** The route of an item's own page, with its params. */
export const routeOf = (item: ContentItem) =>
  isMicroHeadline(item)
    ? (['microNewsDetail', microNewsParams(item)] as const)
    : ([isVideo(item) ? 'VideoDetail' : 'ArticleDetail', { ID: item.ID, CategoryID: item.CategoryID }] as const);

export function openItem(item: ContentItem) {
  const [name, params] = routeOf(item);
  toPush(name, params);
}

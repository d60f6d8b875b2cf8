import type { CommentRecord } from '#/net/contract/comments';
import type { ContentItem, ItemID } from '#/net/contract/items';
import type { Routes } from '../route';

/** Web links pass both IDs as strings. */
export interface ItemParams {
  ID: ItemID;
  CategoryID?: number | string;
}

export type ArticleParams = {
  /** `dataItem` is shown until the headline has loaded. */
  microNewsDetail: { ID: ItemID; UserID?: number; dataItem?: ContentItem };
  ArticleDetail: ItemParams;
  /** The replies to the comment `item`; `id` is the commented article, video or headline. */
  Reply: { TargetType: number; id: number | string; item: CommentRecord };
  /** `progress` is the start position in seconds. */
  VideoDetail: ItemParams & { progress?: number };
  /** `num` is the rank in the trending list, starting at 1; recommended items have none. */
  hotDetailScreen: ItemParams & { num?: number };
};

export const articleRoutes: Routes<ArticleParams> = {
  microNewsDetail: { title: '微頭條詳情', screen: () => import('./MicroNewsDetailScreen'), isPublic: true },
  ArticleDetail: { title: '新聞詳情', screen: () => import('./ArticleDetailScreen'), isPublic: true },
  Reply: { title: '評論詳情', screen: () => import('./ReplyScreen') },
  VideoDetail: { title: '短視頻詳情', screen: () => import('./VideoDetailScreen'), isPublic: true },
  hotDetailScreen: { title: '熱榜詳情', screen: () => import('./HotDetailScreen'), isPublic: true },
};

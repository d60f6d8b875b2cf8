import type { Routes } from '../route';

export type ArticleParams = {
  ArticleDetail: object | undefined;
  Reply: object | undefined;
  VideoDetail: object | undefined;
  hotDetailScreen: object | undefined;
};

export const articleRoutes: Routes<ArticleParams> = {
  ArticleDetail: { title: '新聞詳情', isPublic: true },
  Reply: { title: '評論回復' },
  VideoDetail: { title: '短視頻詳情', isPublic: true },
  hotDetailScreen: { title: '熱榜詳情', isPublic: true },
};

import type { Routes } from '../route';

export type SearchParams = {
  /** The initial tab: 0 news, 1 videos, 2 authors, 3 films and TV. */
  Search: { selectIndex?: number } | undefined;
  ShortVideoSearch: undefined;
};

export const searchRoutes: Routes<SearchParams> = {
  Search: { title: '搜索(新聞/視頻/放映廳)', screen: () => import('./SearchScreen'), isPublic: true },
  ShortVideoSearch: { title: '短視頻搜索', screen: () => import('./ShortVideoSearchScreen'), isPublic: true },
};

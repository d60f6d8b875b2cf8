import type { Routes } from '../route';

export type SearchParams = {
  Search: object | undefined;
};

export const searchRoutes: Routes<SearchParams> = {
  Search: { title: '搜索(新聞/視頻/放映廳)', isPublic: true },
};

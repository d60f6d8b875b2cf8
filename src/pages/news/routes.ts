import type { Routes } from '../route';

export type NewsParams = {
  MyChannel: object | undefined;
};

export const newsRoutes: Routes<NewsParams> = {
  MyChannel: { title: '我的頻道' },
};

import type { Routes } from '../route';

export type NewsParams = {
  /** `callbackUpdateCategory` is called after the channels were saved. */
  MyChannel: { callbackUpdateCategory?: () => void } | undefined;
};

export const newsRoutes: Routes<NewsParams> = {
  MyChannel: { title: '頻道管理', screen: () => import('./MyChannelScreen') },
};

import type { Routes } from '../route';

export type NewsParams = {
  /** The callback comes after the channels were saved. */
  MyChannel: { callbackUpdateCategory?: () => void } | undefined;
};

export const newsRoutes: Routes<NewsParams> = {
  MyChannel: { title: '我的頻道', screen: () => import('./MyChannelScreen') },
};

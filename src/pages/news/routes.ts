import type { Routes } from '../route';

export type NewsParams = {
  /** `callbackUpdateCategory` is called after the channels were saved, `showChannel` when the user opens one. */
  MyChannel: { callbackUpdateCategory?: () => void; showChannel?: (ID: number) => void } | undefined;
};

export const newsRoutes: Routes<NewsParams> = {
  MyChannel: { title: '頻道管理', screen: () => import('./MyChannelScreen') },
};

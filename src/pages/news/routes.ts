import type { NewsCategory } from '#/net/contract/items';
import type { Routes } from '../route';

export type NewsParams = {
  /** `callbackUpdateCategory` is called with the channels that were saved, `showChannel` when the user opens one. */
  MyChannel:
    { callbackUpdateCategory?: (saved: NewsCategory[]) => void; showChannel?: (ID: number) => void } | undefined;
};

export const newsRoutes: Routes<NewsParams> = {
  MyChannel: { title: '頻道管理', screen: () => import('./MyChannelScreen') },
};

import { lazyScreen, type ScreenComponent } from '#/components';
import HomeNewsScreen from '#/pages/news/HomeNewsScreen';
import type { HomeTabParams } from './tabs';

export const tabScreens: Record<keyof HomeTabParams, ScreenComponent> = {
  HomeNews: lazyScreen(async () => ({ default: HomeNewsScreen }), { headerHide: true }),
  HomeShortVideo: lazyScreen(() => import('#/pages/shortVideo/HomeShortVideoScreen'), { headerHide: true }),
  HomeHall: lazyScreen(() => import('#/pages/hall/HomeHallScreen'), { headerHide: true }),
  HomeShop: lazyScreen(() => import('#/pages/mall/home/HomeShopScreen'), { headerHide: true }),
  HomeMy: lazyScreen(() => import('#/pages/my/HomeMyScreen'), { headerHide: true }),
};

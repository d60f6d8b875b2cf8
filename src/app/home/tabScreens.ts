import { lazyScreen, type ScreenComponent } from '#/components';
import HomeNewsScreen from '#/pages/news/HomeNewsScreen';
import type { HomeTabParams } from './tabs';

/** The page until a tab's code has loaded. */
const FRAME = { headerHide: true };

export const tabScreens: Record<keyof HomeTabParams, ScreenComponent> = {
  // Part of the first code, so that the first tab appears at once.
  HomeNews: lazyScreen(async () => ({ default: HomeNewsScreen }), FRAME),
  HomeShortVideo: lazyScreen(() => import('#/pages/shortVideo/HomeShortVideoScreen'), FRAME),
  HomeHall: lazyScreen(() => import('#/pages/hall/HomeHallScreen'), FRAME),
  HomeShop: lazyScreen(() => import('#/pages/mall/home/HomeShopScreen'), FRAME),
  HomeMy: lazyScreen(() => import('#/pages/my/HomeMyScreen'), FRAME),
};

import { lazyScreen, type ScreenComponent } from '#/components';
import HomeNewsScreen from '#/pages/news/HomeNewsScreen';
import type { TaskFlags } from '#/pages/shortVideo/useTasks';
import type { TextKey } from '#/utils/i18n';

export type HomeTabParams = {
  HomeNews: undefined;
  HomeShortVideo: TaskFlags | undefined;
  HomeHall: undefined;
  HomeShop: undefined;
  HomeMy: undefined;
};

interface HomeTab {
  name: keyof HomeTabParams;
  label: TextKey;
  /** The selected tab shows it filled. */
  icon: 'home' | 'short-video' | 'hall' | 'mall' | 'person';
  screen: ScreenComponent;
}

export const tabs: HomeTab[] = [
  {
    name: 'HomeNews',
    label: 'home',
    icon: 'home',
    screen: lazyScreen(async () => ({ default: HomeNewsScreen }), { headerHide: true }),
  },
  {
    name: 'HomeShortVideo',
    label: 'shortVideo',
    icon: 'short-video',
    screen: lazyScreen(() => import('#/pages/shortVideo/HomeShortVideoScreen'), { headerHide: true }),
  },
  {
    name: 'HomeHall',
    label: 'hall',
    icon: 'hall',
    screen: lazyScreen(() => import('#/pages/hall/HomeHallScreen'), { headerHide: true }),
  },
  {
    name: 'HomeShop',
    label: 'huiYuanGou',
    icon: 'mall',
    screen: lazyScreen(() => import('#/pages/mall/home/HomeShopScreen'), { headerHide: true }),
  },
  {
    name: 'HomeMy',
    label: 'woDe',
    icon: 'person',
    screen: lazyScreen(() => import('#/pages/my/HomeMyScreen'), { headerHide: true }),
  },
];

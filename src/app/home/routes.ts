import type { NavigatorScreenParams } from '@react-navigation/native';
import type { Routes } from '#/pages/route';
import type { TaskFlags } from '#/pages/shortVideo/routes';

export type HomeTabParams = {
  HomeNews: undefined;
  HomeShortVideo: TaskFlags | undefined;
  HomeHall: undefined;
  HomeShop: undefined;
  HomeMy: undefined;
};

export type HomeParams = {
  home: NavigatorScreenParams<HomeTabParams> | undefined;
};

export const homeRoutes: Routes<HomeParams> = {
  home: { title: '首頁', screen: () => import('./HomeTabScreen'), isPublic: true },
};

import type { NavigatorScreenParams } from '@react-navigation/native';
import type { Routes } from '#/pages/route';
import type { HomeTabParams } from './tabs';

export type HomeParams = {
  home: NavigatorScreenParams<HomeTabParams> | undefined;
};

export const homeRoutes: Routes<HomeParams> = {
  home: { title: '首頁', screen: () => import('./HomeTabScreen'), isPublic: true },
};

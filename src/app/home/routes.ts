import type { NavigatorScreenParams } from '@react-navigation/native';
import type { Routes } from '#/pages/route';
import type { HomeTabParams } from './tabs';

export type HomeParams = {
  home: NavigatorScreenParams<HomeTabParams> | undefined;
};

export const homeRoutes: Routes<HomeParams> = {
  // `screens.ts` has this screen in the first code; the import is only there for the type.
  home: { title: '首頁', screen: () => import('./HomeTabScreen'), isPublic: true },
};

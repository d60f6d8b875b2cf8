import type { NavigatorScreenParams } from '@react-navigation/native';
import type { ScaledSize } from 'react-native';
import type { Routes } from '#/pages/route';

export type HomeTabParams = {
  HomeNews: undefined;
  HomeShortVideo: { screen: ScaledSize; window: ScaledSize };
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

import type { Routes } from '../route';

export type FavoritesParams = { FavoritePage: undefined };

export const favoritesRoutes: Routes<FavoritesParams> = {
  FavoritePage: { title: '我的收藏', screen: () => import('./FavoriteScreen') },
};

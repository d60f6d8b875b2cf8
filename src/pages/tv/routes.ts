import type { Routes } from '../route';

export type TvParams = {
  TVDetail: object | undefined;
};

export const tvRoutes: Routes<TvParams> = {
  TVDetail: { title: '電視' },
};

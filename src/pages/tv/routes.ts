import type { TvChannel } from '#/net/contract/live';
import type { Routes } from '../route';

export type TvParams = {
  /** `tvInfo` is the initial TV channel; `index` is its position in the list, as a fallback. */
  TVDetail: { tvInfo?: Pick<TvChannel, 'ID'>; index?: number } | undefined;
};

export const tvRoutes: Routes<TvParams> = {
  TVDetail: { title: '電視', isBlack: true, screen: () => import('./TVDetailScreen') },
};

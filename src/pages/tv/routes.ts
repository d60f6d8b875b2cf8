import type { TvChannel } from '#/net/contract/live';
import type { Routes } from '../route';

export type TvParams = {
  /** The channel to begin with, and its position in the list where it was chosen. */
  TVDetail: { tvInfo?: Pick<TvChannel, 'ID'>; index?: number } | undefined;
};

export const tvRoutes: Routes<TvParams> = {
  TVDetail: { title: '電視', screen: () => import('./TVDetailScreen') },
};

import type { Routes } from '../route';

export type AdvertiserCreateParams = { advertiserCreate: undefined };

export const advertiserCreateRoutes: Routes<AdvertiserCreateParams> = {
  advertiserCreate: { title: '業務合作', screen: () => import('./AdvertiserCreateScreen') },
};

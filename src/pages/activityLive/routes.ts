import type { Routes } from '../route';

export type ActivityLiveParams = {
  /** Web links pass `ID` as a string. */
  LiveDetail: { ID: number | string };
  activityLive: undefined;
};

export const activityLiveRoutes: Routes<ActivityLiveParams> = {
  LiveDetail: { title: '直播詳情', isBlack: true, screen: () => import('./LiveDetailScreen') },
  activityLive: { title: '活動直播', screen: () => import('./ActivityLiveScreen') },
};

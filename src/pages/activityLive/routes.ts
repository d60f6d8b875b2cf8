import type { Routes } from '../route';

export type ActivityLiveParams = {
  LiveDetail: object | undefined;
  activityLive: object | undefined;
};

export const activityLiveRoutes: Routes<ActivityLiveParams> = {
  LiveDetail: { title: '直播詳情' },
  activityLive: { title: '活動直播' },
};

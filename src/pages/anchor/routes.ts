import type { Routes } from '../route';

export type AnchorParams = {
  /** Without `userId` the user's own page, as the anchor sees it. */
  liveAnchorInfo: { userId?: number } | undefined;
  liveAnchorCertification: undefined;
  /** `id` is one of the anchor's lives. */
  liveAnchorUserinfo: { id?: number | string; userId?: number } | undefined;
  /** `type` 1 lists the fans of the main service, else those of the shop service. */
  liveAnchorFans: { type?: number | string } | undefined;
  liveCenter: undefined;
};

export const anchorRoutes: Routes<AnchorParams> = {
  liveAnchorInfo: { title: '主播主頁', screen: () => import('./LiveAnchorInfoScreen') },
  liveAnchorCertification: { title: '主播認證', screen: () => import('./LiveAnchorCertificationScreen') },
  liveAnchorUserinfo: { title: '主播個人信息', screen: () => import('./LiveAnchorUserinfoScreen') },
  liveAnchorFans: { title: '我的粉絲', screen: () => import('./LiveAnchorFansScreen') },
  liveCenter: { title: '個人直播中心', screen: () => import('./LiveCenterScreen') },
};

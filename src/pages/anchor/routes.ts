import type { Routes } from '../route';

export type AnchorParams = {
  /** Without `userId`, the screen shows the signed-in anchor's own page. */
  liveAnchorInfo: { userId?: number } | undefined;
  liveAnchorCertification: undefined;
  /** `id` is the ID of one of the anchor's lives. */
  liveAnchorUserinfo: { id?: number | string; userId?: number } | undefined;
  /** `type` 1 lists the fans of the main service, any other value those of the shop service. */
  liveAnchorFans: { type?: number | string } | undefined;
  liveCenter: undefined;
};

export const anchorRoutes: Routes<AnchorParams> = {
  liveAnchorInfo: { title: '主播主頁', screen: () => import('./LiveAnchorInfoScreen') },
  liveAnchorCertification: { title: '主播認證', screen: () => import('./LiveAnchorCertificationScreen') },
  liveAnchorUserinfo: { title: '主播個人信息', screen: () => import('./LiveAnchorUserinfoScreen') },
  liveAnchorFans: { title: '我的粉絲', screen: () => import('./LiveAnchorFansScreen') },
  liveCenter: { title: '個人直播中心', needsUser: true, screen: () => import('./LiveCenterScreen') },
};

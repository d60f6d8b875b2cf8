import type { Routes } from '../route';

export type AnchorParams = {
  liveAnchorInfo: object | undefined;
  liveAnchorCertification: object | undefined;
  liveAnchorUserinfo: object | undefined;
  liveAnchorFans: object | undefined;
  liveCenter: object | undefined;
};

export const anchorRoutes: Routes<AnchorParams> = {
  liveAnchorInfo: { title: '主播主頁' },
  liveAnchorCertification: { title: '主播認證' },
  liveAnchorUserinfo: { title: '主播個人信息' },
  liveAnchorFans: { title: '主播粉絲' },
  liveCenter: { title: '個人直播中心' },
};

import type { Routes } from '../route';

export type CloudParams = {
  Cloud: object | undefined;
  cloudShare: object | undefined;
  cloudType: object | undefined;
  cloudShareDetail: object | undefined;
};

export const cloudRoutes: Routes<CloudParams> = {
  Cloud: { title: 'Kestro雲盤' },
  cloudShare: { title: '我的分享' },
  cloudType: { title: '文件分類' },
  cloudShareDetail: { title: '分享詳情' },
};

import type { Routes } from '../route';

export type CloudParams = {
  Cloud: { routeName?: string } | undefined;
  cloudShare: undefined;
  cloudType: { label: string; FileType: 'video' | 'image' };
  cloudShareDetail: { id: number | string };
};

export const cloudRoutes: Routes<CloudParams> = {
  Cloud: { title: 'Kestro雲盤' },
  cloudShare: { title: '我的分享' },
  cloudType: { title: '文件分類' },
  cloudShareDetail: { title: '分享詳情' },
};

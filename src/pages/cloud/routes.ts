import type { Routes } from '../route';
import type { CloudScreenParams } from './tabs';

export type CloudParams = {
  Cloud: CloudScreenParams;
  cloudShare: undefined;
  cloudType: { label: string; FileType: 'video' | 'image' };
  /** `onChanged` receives the new expiry of a renewed share, and nothing after the share was cancelled. */
  cloudShareDetail: { id: number | string; onChanged?: (ExpireTime?: number) => void };
};

export const cloudRoutes: Routes<CloudParams> = {
  Cloud: { title: 'Kestro雲盤', needsUser: true, screen: () => import('./CloudDriveScreen') },
  cloudShare: { title: '我的分享', screen: () => import('./shares/CloudShareScreen') },
  cloudType: { title: '文件分類', screen: () => import('./files/CloudTypeScreen') },
  cloudShareDetail: { title: '分享詳情', screen: () => import('./shares/CloudShareDetailScreen') },
};

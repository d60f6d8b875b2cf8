import type { Routes } from '../route';

export type ShortVideoParams = {
  ShortVideoPreview: object | undefined;
  ShortVideoSearch: object | undefined;
  MicroVideoPlayPro: object | undefined;
  MicroVideoAnimatePlay: object | undefined;
  ShortPlayWatchAll: object | undefined;
};

export const shortVideoRoutes: Routes<ShortVideoParams> = {
  ShortVideoPreview: { title: '短視頻' },
  ShortVideoSearch: { title: '短視頻搜索', isPublic: true },
  MicroVideoPlayPro: { title: '微視頻PRO' },
  MicroVideoAnimatePlay: { title: '動畫微視頻' },
  ShortPlayWatchAll: { title: '短視頻全集', isPublic: true },
};

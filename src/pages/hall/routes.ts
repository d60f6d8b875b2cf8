import type { Routes } from '../route';

export type HallParams = {
  Classify: object | undefined;
  HallDetailScreen: object | undefined;
  lbPlayer: object | undefined;
  videoHistory: object | undefined;
  actorCenter: object | undefined;
  actorDetail: object | undefined;
  uploadSubtitles: object | undefined;
};

export const hallRoutes: Routes<HallParams> = {
  Classify: { title: '放映廳篩選', isPublic: true },
  HallDetailScreen: { title: '放映廳詳情', isPublic: true, gestureEnabled: false },
  lbPlayer: { title: '投屏', isPublic: true },
  videoHistory: { title: '放映廳歷史記錄' },
  actorCenter: { title: '藝人', isPublic: true },
  actorDetail: { title: '藝人詳情', isPublic: true },
  uploadSubtitles: { title: '上傳字幕' },
};

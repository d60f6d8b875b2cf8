import type { Routes } from '../route';

export type PublishingParams = {
  microNewsCreate: object | undefined;
  microNewsDetail: object | undefined;
  microNewsSelf: object | undefined;
  MicroVideoCreate: object | undefined;
  DraftBox: object | undefined;
  MicroNewsAndVideoCreate: object | undefined;
  MicroNewsAndVideoPublish: object | undefined;
  dataAssistant: object | undefined;
  creativeRights: object | undefined;
  creditScore: object | undefined;
  creditRecord: object | undefined;
  chooseShareScope: object | undefined;
  SelfMedia: object | undefined;
};

export const publishingRoutes: Routes<PublishingParams> = {
  microNewsCreate: { title: '發布微頭條' },
  microNewsDetail: { title: '微頭條詳情', isPublic: true },
  microNewsSelf: { title: '微頭條主頁' },
  MicroVideoCreate: { title: '發布微視頻' },
  DraftBox: { title: '草稿箱' },
  MicroNewsAndVideoCreate: { title: '創作' },
  MicroNewsAndVideoPublish: { title: '發布' },
  dataAssistant: { title: '數據助手' },
  creativeRights: { title: '創作權益' },
  creditScore: { title: '信用分' },
  creditRecord: { title: '信用分記錄' },
  chooseShareScope: { title: '選擇分享範圍' },
  SelfMedia: { title: '自媒體', isPublic: true, gestureEnabled: false },
};

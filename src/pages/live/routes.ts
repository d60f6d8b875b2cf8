import type { Routes } from '../route';

export type LiveParams = {
  livePlayer: object | undefined;
  livePlayerGift: object | undefined;
  livePlayerRecord: object | undefined;
  livePlayerRecordGift: object | undefined;
  liveNoticeInfo: object | undefined;
  liveShare: object | undefined;
  giftLive: object | undefined;
};

export const liveRoutes: Routes<LiveParams> = {
  livePlayer: { title: '直播拉流' },
  livePlayerGift: { title: '直播拉流(打賞)' },
  livePlayerRecord: { title: '直播回放' },
  livePlayerRecordGift: { title: '直播回放(打賞)' },
  liveNoticeInfo: { title: '直播預告' },
  liveShare: { title: '直播分享' },
  giftLive: { title: '娛樂直播' },
};

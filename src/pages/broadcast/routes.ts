import type { Routes } from '../route';

export type BroadcastParams = {
  liveCreate: object | undefined;
  liveRecordList: object | undefined;
  liveNoticeInfoMe: object | undefined;
  livePusher: object | undefined;
  livePusherGift: object | undefined;
};

export const broadcastRoutes: Routes<BroadcastParams> = {
  liveCreate: { title: '創建直播' },
  liveRecordList: { title: '直播回放列表' },
  liveNoticeInfoMe: { title: '預告詳情' },
  livePusher: { title: '直播推流', gestureEnabled: false },
  livePusherGift: { title: '直播推流(打賞)', gestureEnabled: false },
};

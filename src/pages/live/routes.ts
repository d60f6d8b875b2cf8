import type { Routes } from '../route';

/** Lists pass the whole record of a live, but the screens use only its ID and cover and reload the rest. */
export interface LiveToOpen {
  id: number | string;
  /** The live's cover, shown until the screen has loaded. */
  imageUrl?: string;
}

export type LiveParams = {
  livePlayer: LiveToOpen;
  livePlayerGift: LiveToOpen;
  livePlayerRecord: LiveToOpen;
  livePlayerRecordGift: LiveToOpen;
  liveNoticeInfo: Partial<LiveToOpen> | undefined;
  liveShare: Partial<LiveToOpen> | undefined;
  giftLive: undefined;
};

export const liveRoutes: Routes<LiveParams> = {
  livePlayer: { title: '直播拉流', isBlack: true, screen: () => import('./LivePlayerScreen') },
  livePlayerGift: { title: '直播拉流(打賞)', isBlack: true, screen: () => import('./LivePlayerGiftScreen') },
  livePlayerRecord: { title: '直播回放', isBlack: true, screen: () => import('./LivePlayerRecordScreen') },
  livePlayerRecordGift: {
    title: '直播回放(打賞)',
    isBlack: true,
    screen: () => import('./LivePlayerRecordGiftScreen'),
  },
  liveNoticeInfo: { title: '直播預告', screen: () => import('./LiveNoticeScreen') },
  liveShare: { title: '直播分享', screen: () => import('./LiveShareScreen') },
  giftLive: { title: '娛樂直播', screen: () => import('./GiftLiveScreen') },
};

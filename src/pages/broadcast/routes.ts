import type { Routes } from '../route';
import type { LiveDraft } from './create/liveForm';

interface PushRoomParams {
  liveId: number | string;
  /** True if the live is already running on the service. */
  isContinue?: boolean;
}

interface DraftParams {
  isFromDraft?: boolean;
  draftInfo?: LiveDraft;
  /** Called when the draft was saved again. */
  updateDraft?: (draft: LiveDraft) => void;
  /** Called when a notice was created. */
  publishCallback?: () => void;
}

export type BroadcastParams = {
  liveCreate: DraftParams | undefined;
  liveRecordList: undefined;
  /** `callBackRefresh` is called when the notice was deleted. */
  liveNoticeInfoMe: { id: number; callBackRefresh?: () => void };
  livePusher: PushRoomParams;
  livePusherGift: Partial<PushRoomParams> | undefined;
};

export const broadcastRoutes: Routes<BroadcastParams> = {
  liveCreate: { title: '創建直播', needsUser: true, screen: () => import('./LiveCreateScreen') },
  liveRecordList: { title: '直播回放列表', screen: () => import('./LiveRecordListScreen') },
  liveNoticeInfoMe: { title: '預告詳情', screen: () => import('./LiveNoticeInfoMeScreen') },
  livePusher: { title: '直播推流', isBlack: true, gestureEnabled: false, screen: () => import('./LivePusherScreen') },
  livePusherGift: {
    title: '直播推流(打賞)',
    isBlack: true,
    gestureEnabled: false,
    screen: () => import('./LivePusherGiftScreen'),
  },
};

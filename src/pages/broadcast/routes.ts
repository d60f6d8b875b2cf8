import type { Routes } from '../route';
import type { LiveDraft } from './create/liveForm';

interface PushRoomParams {
  liveId: number | string;
  /** The live is running on the service already. */
  isContinue?: boolean;
}

interface DraftParams {
  isFromDraft?: boolean;
  draftInfo?: LiveDraft;
  /** The draft was saved again. */
  updateDraft?: (draft: LiveDraft) => void;
  /** A notice was created. */
  publishCallback?: () => void;
}

export type BroadcastParams = {
  liveCreate: DraftParams | undefined;
  liveRecordList: undefined;
  /** `callBackRefresh` hears that the notice was deleted. */
  liveNoticeInfoMe: { id: number; callBackRefresh?: () => void };
  livePusher: PushRoomParams;
  livePusherGift: Partial<PushRoomParams> | undefined;
};

export const broadcastRoutes: Routes<BroadcastParams> = {
  liveCreate: { title: '創建直播', screen: () => import('./LiveCreateScreen') },
  liveRecordList: { title: '直播回放列表', screen: () => import('./LiveRecordListScreen') },
  liveNoticeInfoMe: { title: '預告詳情', screen: () => import('./LiveNoticeInfoMeScreen') },
  livePusher: { title: '直播推流', gestureEnabled: false, screen: () => import('./LivePusherScreen') },
  livePusherGift: { title: '直播推流(打賞)', gestureEnabled: false, screen: () => import('./LivePusherGiftScreen') },
};

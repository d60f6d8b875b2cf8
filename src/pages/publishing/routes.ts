import type { OnItemChange } from '#/features/contentCards';
import type { CreateDraft, VisibilityScope } from '#/features/publishing';
import type { ContentItem } from '#/net/contract/items';
import type { Routes } from '../route';

/** How the draft box opens an editor, and learns that the draft was saved again or published. */
interface FromDraft {
  isFromDraft?: boolean;
  draftInfo?: CreateDraft;
  updateDraft?: (draft: CreateDraft) => void;
  publishCallback?: () => void;
}

export type PublishingParams = {
  microNewsCreate: (FromDraft & { newsId?: number; callback?: () => void }) | undefined;
  microNewsDetail: {
    ID: number;
    UserID?: number;
    dataItem?: ContentItem;
    onCallback?: OnItemChange;
    callback?: OnItemChange;
  };
  microNewsSelf: { ItemInfo: { ID: number | undefined; Portrait?: string; NickName?: string } };
  MicroVideoCreate: FromDraft & { videoInfo?: { path: string; duration: number }; callback?: () => void };
  DraftBox: { ID: number; cacheList?: CreateDraft[] };
  MicroNewsAndVideoCreate: FromDraft | undefined;
  MicroNewsAndVideoPublish: FromDraft & {
    ID: number;
    mediaTitle: string;
    mediaList: { type: string }[];
    initImgMode: 0 | 1 | 3;
  };
  dataAssistant: undefined;
  creativeRights: undefined;
  creditScore: undefined;
  creditRecord: undefined;
  chooseShareScope: { type?: number; onConfirm?: (scope: VisibilityScope) => void } | undefined;
  SelfMedia: { ID: number | undefined; categoriesId?: number; callback?: OnItemChange; onCallback?: OnItemChange };
};

export const publishingRoutes: Routes<PublishingParams> = {
  microNewsCreate: { title: '發布微頭條' },
  microNewsDetail: { title: '微頭條詳情', isPublic: true },
  microNewsSelf: { title: '微頭條主頁' },
  MicroVideoCreate: { title: '發布微視頻' },
  DraftBox: { title: '草稿箱' },
  MicroNewsAndVideoCreate: { title: '創作' },
  MicroNewsAndVideoPublish: { title: '發布' },
  dataAssistant: { title: '數據助手', screen: () => import('./DataAssistantScreen') },
  creativeRights: { title: '創作權益', screen: () => import('./CreativeRightsScreen') },
  creditScore: { title: '信用分', screen: () => import('./CreditScoreScreen') },
  creditRecord: { title: '信用分記錄', screen: () => import('./CreditRecordScreen') },
  chooseShareScope: { title: '選擇分享範圍', screen: () => import('./ChooseShareScopeScreen') },
  SelfMedia: { title: '自媒體', isPublic: true, gestureEnabled: false },
};

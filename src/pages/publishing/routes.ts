import type { CreateDraft, MediaBlock, VideoInfo, VisibilityScope } from '#/features/publishing';
import type { Routes } from '../route';
import type { ArticleChoices } from './article/articleModel';

/** The params with which the draft list opens an editor. */
interface FromDraft {
  isFromDraft?: boolean;
  draftInfo?: CreateDraft;
  /** Called after publishing. `callback` is the same for other screens, none of which needs it yet. */
  publishCallback?: () => void;
}

export type PublishingParams = {
  microNewsCreate: (FromDraft & { newsId?: number; callback?: () => void }) | undefined;
  MicroVideoCreate: (FromDraft & { videoInfo?: VideoInfo; callback?: () => void }) | undefined;
  DraftBox: undefined;
  MicroNewsAndVideoCreate: FromDraft | undefined;
  MicroNewsAndVideoPublish: {
    mediaTitle: string;
    mediaList: MediaBlock[];
    /** The draft's creation time in seconds, which identifies it. */
    createTime: number;
    initChoices: ArticleChoices;
    /** Passes the choices back to the editor. */
    updateCurDraft?: (choices: ArticleChoices) => void;
    publishCallback?: () => void;
  };
  dataAssistant: undefined;
  creativeRights: undefined;
  creditScore: undefined;
  creditRecord: undefined;
  chooseShareScope: { type?: VisibilityScope['type']; onConfirm?: (scope: VisibilityScope) => void } | undefined;
};

export const publishingRoutes: Routes<PublishingParams> = {
  microNewsCreate: { title: '發布微頭條', needsUser: true, screen: () => import('./headline/MicroNewsCreateScreen') },
  MicroVideoCreate: { title: '發布微視頻', needsUser: true, screen: () => import('./video/MicroVideoCreateScreen') },
  DraftBox: { title: '草稿箱', needsUser: true, screen: () => import('./drafts/DraftBoxScreen') },
  MicroNewsAndVideoCreate: {
    title: '發布資訊',
    needsUser: true,
    screen: () => import('./article/MicroNewsAndVideoCreateScreen'),
  },
  MicroNewsAndVideoPublish: { title: '發布資訊', screen: () => import('./article/MicroNewsAndVideoPublishScreen') },
  dataAssistant: { title: '數據助手', screen: () => import('./DataAssistantScreen') },
  creativeRights: { title: '創作權益', needsUser: true, screen: () => import('./CreativeRightsScreen') },
  creditScore: { title: '信用分', needsUser: true, screen: () => import('./CreditScoreScreen') },
  creditRecord: { title: '信用分記錄', screen: () => import('./CreditRecordScreen') },
  chooseShareScope: { title: '選擇分享範圍', screen: () => import('./ChooseShareScopeScreen') },
};

import type { Routes } from '../route';

export type FeedbackParams = {
  FeedbackPage: undefined;
  FeedbackList: undefined;
  /** `callback` runs when the entry has been loaded, which may have changed what its row shows. */
  FeedbackDetail: { id: number; callback?: () => void };
};

export const feedbackRoutes: Routes<FeedbackParams> = {
  FeedbackPage: { title: '意見反饋', screen: () => import('./FeedbackScreen') },
  FeedbackList: { title: '我的反饋', screen: () => import('./FeedbackListScreen') },
  FeedbackDetail: { title: '反饋詳情', screen: () => import('./FeedbackDetailScreen') },
};

import type { Routes } from '../route';

export type FeedbackParams = {
  FeedbackPage: undefined;
  FeedbackList: undefined;
  /** `callback` is called when the feedback has loaded, because that marks its reply as read. */
  FeedbackDetail: { id: number; callback?: () => void };
};

export const feedbackRoutes: Routes<FeedbackParams> = {
  FeedbackPage: { title: '意見反饋', screen: () => import('./FeedbackScreen') },
  FeedbackList: { title: '我的反饋', screen: () => import('./FeedbackListScreen') },
  FeedbackDetail: { title: '反饋詳情', screen: () => import('./FeedbackDetailScreen') },
};

import type { Routes } from '../route';

export type SupportParams = {
  /** `ID` is the reported article or video. */
  reportContent: { ID: number };
  questionAndAnswer: undefined;
};

export const supportRoutes: Routes<SupportParams> = {
  reportContent: { title: '舉報內容', screen: () => import('./ReportContentScreen') },
  questionAndAnswer: { title: '常見問題', screen: () => import('./QuestionAndAnswerScreen') },
};

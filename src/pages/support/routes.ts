import type { Routes } from '../route';

export type SupportParams = {
  reportContent: object | undefined;
  questionAndAnswer: object | undefined;
};

export const supportRoutes: Routes<SupportParams> = {
  reportContent: { title: '舉報內容' },
  questionAndAnswer: { title: '常見問題' },
};

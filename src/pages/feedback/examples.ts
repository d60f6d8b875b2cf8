import type { Examples } from '../route';
import type { FeedbackParams } from './routes';

export const examples: Examples<FeedbackParams> = {
  FeedbackPage: undefined,
  FeedbackList: undefined,
  FeedbackDetail: { id: 3 },
};

import type { Examples } from '../route';
import type { SupportParams } from './routes';

export const examples: Examples<SupportParams> = {
  reportContent: { ID: 1001 },
  questionAndAnswer: undefined,
};

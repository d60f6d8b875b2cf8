import { isAxiosError } from 'axios';
import type { ApiEnvelope } from './contract/call';

/** What the shop service says about a refused request; nothing when it never answered. */
export const answerMessage = (error: unknown) =>
  (isAxiosError<ApiEnvelope>(error) && error.response?.data.message) || '';

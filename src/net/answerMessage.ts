import type { ApiEnvelope } from './contract/call';
import { HttpError } from './http';

/** What the shop service says about a refused request; nothing when it never answered. */
export const answerMessage = (error: unknown) =>
  (error instanceof HttpError && (error.response?.data as ApiEnvelope | undefined)?.message) || '';

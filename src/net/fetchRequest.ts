import { buildConfig } from '#/config/buildConfig';
import { apiClient } from './apiClient';
import type { ApiEnvelope } from './contract/call';
import { RequestError } from './RequestError';

/** Sends the older calls of the main service. It also resolves with errors: check the answer with `expectSuccess`. */
export async function fetchRequest<Answer>(path: string, body?: unknown) {
  const options = { body, showError: false };
  const overrides = { baseURL: buildConfig.API_URL_TT, isOlder: true };
  const answer = await apiClient.post(path, options, overrides).catch((failure) => {
    if (failure instanceof RequestError && failure.body) return failure.body;
    throw failure;
  });
  return (answer ?? {}) as Answer & ApiEnvelope;
}

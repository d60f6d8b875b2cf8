import { attempt } from '#/net/attempt';
import { RequestError } from '#/net/RequestError';

/** `attempt` for the chats, which answer a refusal with a code where other services reject. */
export const attemptInChats = <Result extends { success: boolean; code: number; message?: string }>(
  call: () => Promise<Result>,
  sentence: string,
) =>
  attempt(async () => {
    const result = await call();
    if (!result.success)
      throw new RequestError(`The chats refused with ${result.code}`, 200, { message: result.message });
    return result;
  }, sentence);

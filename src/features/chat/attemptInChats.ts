import { attempt } from '#/net/attempt';
import { RequestError } from '#/net/RequestError';

/** Like `attempt`, but for the chat service, which returns error codes instead of rejecting. */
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

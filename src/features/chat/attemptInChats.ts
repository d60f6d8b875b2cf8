import { attempt } from '#/net/attempt';

/** `attempt` for the chats, which answer a refusal with a code where other services reject. */
export const attemptInChats = <Result extends { success: boolean; code: number; message?: string }>(
  call: () => Promise<Result>,
  sentence: string,
) =>
  attempt(async () => {
    const result = await call();
    if (!result.success) throw { Code: result.code, message: result.message };
    return result;
  }, sentence);

import { attempt } from '#/net/attempt';
import { RequestError } from '#/net/RequestError';
import { type ChatResult, CONNECTION_LOST } from '#/platform/chat/chatProtocol';

type Answer<Data> = ChatResult<Data> & { success: boolean; message?: string };

/** Returns the data of a chat service's answer, or throws if the request has failed, as the other services' clients do. */
export function dataOf<Data>({ success, code, message, data }: Answer<Data>) {
  // Only known refusals have a `message`. Any status below 500 marks a refusal; without one, the answer counts as lost.
  if (!success) throw new RequestError(`The chats failed with ${code}`, message ? 200 : undefined, { message });
  return data!;
}

/** Repeats a call to the chat service once if its answer was lost. The call must be idempotent. */
export async function insist<Result extends ChatResult>(call: () => Promise<Result>) {
  const answer = await call();
  return answer.code === CONNECTION_LOST.code ? call() : answer;
}

/** Like `attempt`, but for the chat service, which returns error codes instead of rejecting. */
export const attemptInChats = <Data>(call: () => Promise<Answer<Data>>, sentence: string) =>
  attempt(async () => dataOf(await insist(call)), sentence);

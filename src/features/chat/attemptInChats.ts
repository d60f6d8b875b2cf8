import { attempt } from '#/net/attempt';
import { RequestError } from '#/net/RequestError';
import type { ChatResult } from '#/platform/chat/chatProtocol';

type Answer<Data> = ChatResult<Data> & { success: boolean; message?: string };

/**
 * Returns the data of a chat service's answer, or throws if the service has refused the request, as the other services'
 * clients do.
 */
export function dataOf<Data>({ success, code, message, data }: Answer<Data>) {
  if (!success) throw new RequestError(`The chats refused with ${code}`, 200, { message });
  return data!;
}

/** Like `attempt`, but for the chat service, which returns error codes instead of rejecting. */
export const attemptInChats = <Data>(call: () => Promise<Answer<Data>>, sentence: string) =>
  attempt(async () => {
    const answer = await call();
    dataOf(answer);
    return answer;
  }, sentence);

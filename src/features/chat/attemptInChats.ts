import { attempt } from '#/net/attempt';
import { RequestError } from '#/net/RequestError';
import { type ChatResult, CONNECTION_LOST } from '#/platform/chat/chatProtocol';

type Answer<Data> = ChatResult<Data> & { success: boolean; message?: string };

/** Stands for an HTTP status; any below 500 marks a refusal. */
const REFUSED = 200;

/** Returns the data of a chat service's answer, or throws if the request has failed, as the other services' clients do. */
export function dataOf<Data>({ success, code, message, data }: Answer<Data>) {
  if (success) return data!;
  // Failures with a `message` count as refusals, even an internal error of the service; others as lost answers.
  throw new RequestError(`The chats failed with ${code}`, message ? REFUSED : undefined, { message });
}

/** Repeats a call to the chat service once if its answer was lost. The call must be idempotent. */
export async function repeatIfLost<Result extends ChatResult>(call: () => Promise<Result>) {
  const answer = await call();
  return answer.code === CONNECTION_LOST.code ? call() : answer;
}

/** Like `attempt`, but for the chat service, which returns error codes instead of rejecting. */
export const attemptInChats = <Data>(call: () => Promise<Answer<Data>>, sentence: string) =>
  attempt(async () => dataOf(await repeatIfLost(call)), sentence);

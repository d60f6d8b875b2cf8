import { notices } from '#/utils/notices';
import { codeTexts } from './codeTexts';
import type { ApiEnvelope } from './contract/call';
import { LoginEndedError } from './session';

const REQUEST_TIMEOUT = 408;

/** Texts for faults of a service by their `Code`, which is not the HTTP status. */
const serverFaults: Partial<Record<number, string>> = { 404: '服務資源不存在', 500: '服務器異常錯誤' };

function wordsOf({ Code = 0, Msg, message }: ApiEnvelope) {
  const words = [typeof Msg === 'object' ? Msg.detail : Msg, message, codeTexts[Code]];
  return words.find((text) => text && typeof text === 'string') ?? '';
}

/** Why a request failed: the service refused it, had an error itself, or sent no readable answer. */
export class RequestError extends Error {
  /** The service's message, or our text for its `Code`; may be ''. */
  readonly text: string;
  /** Whether the service reported a fault of its own. Without a message it does not count as one. */
  readonly isFault: boolean;
  /** Whether the user has been told the reason. A default sentence does not count, as a more specific one may follow. */
  isTold = false;

  constructor(
    description: string,
    /** The answer's HTTP status; absent without an answer that can be read. */
    readonly status?: number,
    /** The answer's body; undefined when it is not JSON. */
    readonly body?: ApiEnvelope,
  ) {
    super(description);
    const words = wordsOf(body ?? {});
    const fault = (status ?? 0) >= 400 && words ? serverFaults[body?.Code ?? 0] : undefined;
    this.text = fault ?? words;
    this.isFault = !!fault;
  }

  get Code() {
    return this.body?.Code;
  }
}

export const codeOf = (failure: unknown) => (failure instanceof RequestError ? failure.Code : undefined);

/** Whether the service has refused the request, so that it was certainly not carried out. */
export function isRefusal(failure: unknown) {
  if (!(failure instanceof RequestError) || !failure.status) return false;
  return failure.status < 500 && failure.status !== REQUEST_TIMEOUT;
}

/**
 * Shows the service's message about a failed request, or `sentence` when there is none. Shows nothing when the user has
 * already seen the message or has signed out.
 */
export function tellFailure(failure: unknown, sentence = '網絡異常，請稍後再試', show = notices.showError) {
  if (failure instanceof LoginEndedError) return;
  if (!(failure instanceof RequestError)) show(sentence);
  else if (!failure.isTold) {
    const { text, isFault } = failure;
    failure.isTold = !!text;
    if (isFault) notices.tellFault(text);
    else show(text || sentence);
  }
}

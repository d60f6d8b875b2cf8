import { notices } from '#/utils/notices';
import type { ApiEnvelope } from './contract/call';
import { codeTexts } from './codeTexts';
import { LoginEndedError } from './session';

const REQUEST_TIMEOUT = 408;

const serverFaults: Partial<Record<number, string>> = { 404: '服務資源不存在', 500: '服務器異常錯誤' };

function wordsOf({ Code = 0, Msg, message }: ApiEnvelope) {
  const words = [typeof Msg === 'object' ? Msg.detail : Msg, message, codeTexts[Code]];
  return words.find((text) => text && typeof text === 'string') ?? '';
}

/** Why a request failed: a service has refused it or broken down, or gave no answer that can be read. */
export class RequestError extends Error {
  /** The reason in the service's words, else in ours for its `Code`; may be ''. */
  readonly text: string;
  /** The answer reports a fault of the service itself. */
  readonly isFault: boolean;
  /** Whether the user has read the reason. */
  isTold = false;

  constructor(
    description: string,
    /** The answer's HTTP status; absent without an answer that can be read. */
    readonly status?: number,
    /** Absent when it is no JSON. */
    readonly body?: ApiEnvelope,
  ) {
    super(description);
    const words = wordsOf(body ?? {});
    const fault = status && status >= 400 && words && serverFaults[body?.Code ?? 0];
    this.text = fault || words;
    this.isFault = !!fault;
  }

  get Code() {
    return this.body?.Code;
  }
}

export const codeOf = (failure: unknown) => (failure instanceof RequestError ? failure.Code : undefined);

/** The service has certainly not done what was asked. */
export function isRefusal(failure: unknown) {
  const { status = 500 } = failure instanceof RequestError ? failure : {};
  return status < 500 && status !== REQUEST_TIMEOUT;
}

/** The request may have been carried out all the same. */
export const isUnanswered = (failure: unknown) => failure instanceof RequestError && failure.status === undefined;

/** Shows the reason of a failure, or `sentence`; nothing if the user has read it, or has signed out since. */
export function tellFailure(failure: unknown, sentence = '網絡異常，請稍後再試', show = notices.showError) {
  if (failure instanceof LoginEndedError) return;
  const { text, isTold, isFault } = failure instanceof RequestError ? failure : {};
  if (isTold) return;
  if (failure instanceof RequestError) failure.isTold = !!text;
  if (text && isFault) notices.alert('系統提示', text, [{ text: '關閉提示' }]);
  else show(text || sentence);
}

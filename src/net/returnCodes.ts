import { i18n } from '#/utils/i18n';
import { showToast } from '#/utils/toasts';
import type { ApiEnvelope } from './contract/call';

const SUCCESS = 1000;
export const SIGNED_IN_ELSEWHERE = 20202;

const texts: Partial<Record<number, string>> = {
  [SUCCESS]: 'success',
  1001: i18n('paramsWrong'),
  1121: i18n('paramsWrong'),
  1202: i18n('needRegistry'),
  1203: i18n('errorLoginInfo'),
  1207: i18n('existedUsername'),
  1210: '邀請碼無效',
  2001: '發送失敗',
  2002: '發送失敗',
  2101: '此手機號已經被註冊',
  2102: '此郵箱已經被註冊',
  10002: i18n('tooMuchSmsCode'),
  10003: i18n('smsCodeError'),
  11002: i18n('needRegistry'),
  11007: i18n('existedUsername'),
  [SIGNED_IN_ELSEWHERE]: '您的帳號在另一地點登錄',
};

/** The text shown to the user for a `Code` of the main service. */
export const dealWithReturnCode = (code?: number) => texts[Number(code)] ?? 'undefined error';

/** The main service's own message about a refusal. */
export const serviceMessage = ({ Msg }: ApiEnvelope = {}) => (typeof Msg === 'object' ? Msg?.detail : Msg);

/** The message to show for a refusal: the service's own if there is one, else ours for its `Code`. */
export const refusalMessage = (envelope: ApiEnvelope) =>
  serviceMessage(envelope) || envelope.message || dealWithReturnCode(envelope.Code);

/** What to tell the user of a call that has failed or was refused: our text for its `Code`, else the service's own. */
export const failureText = (failure: unknown) => {
  const envelope = (failure ?? {}) as ApiEnvelope;
  return envelope.Code ? (texts[envelope.Code] ?? refusalMessage(envelope)) : '網絡異常，請稍後再試';
};

/** The shop service's answers carry no `Code`. */
export const isRefused = ({ Code }: ApiEnvelope) => !!Code && Code !== SUCCESS;

/** Also takes an answer that is missing. */
export const isSuccess = <Answer extends ApiEnvelope>(
  answer: Answer | undefined,
): answer is Answer & { Code: typeof SUCCESS } => answer?.Code === SUCCESS;

/** Throws unless `Code` is success. The client itself lets answers without a `Code` pass. */
export function expectSuccess<Answer extends ApiEnvelope>(answer: Answer) {
  if (!isSuccess(answer)) throw answer;
  return answer;
}

/** The same for `older` calls, and shows the user why it failed. */
export function expectSuccessOrWarn<Answer extends ApiEnvelope>(answer: Answer) {
  if (!isSuccess(answer)) showToast(failureText(answer));
  return expectSuccess(answer);
}

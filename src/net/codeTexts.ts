import { i18n } from '#/utils/i18n';

export const SUCCESS = 1000;
export const SIGNED_IN_ELSEWHERE = 20202;

/** Texts for the error codes of the main service. */
export const codeTexts: Partial<Record<number, string>> = {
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

/** The text for an error code, with a default for unknown ones. */
export const dealWithReturnCode = (code: number) => codeTexts[code] ?? '操作失敗，請稍後再試';

import type { InputModeOptions } from 'react-native';
import { ContactPatterns, normalizeContact } from '#/utils/text/contacts';

/** The fields of the user's profile that are edited as text. */
export type TextField = 'NickName' | 'Detail' | 'Mobile' | 'Email';

interface EditBox {
  title: string;
  /** The error for an empty text; defaults to the title. */
  missing?: string;
  isValid: (typed: string) => boolean;
  /** The error for an invalid text; defaults to the title. */
  fault?: string;
  /** Converts the entered text to the value that is sent. */
  toValue: (typed: string) => string;
  /** Phone number and e-mail address are sent only when changed. In their field the return key does not confirm. */
  isContact?: boolean;
  /** `inputMode` instead of a keyboard type, because in browsers only this works for multiline fields. */
  inputMode?: InputModeOptions;
}

const { Email, HMTPhone, MainlandPhone } = ContactPatterns;

/** Keyboards add a blank after a suggestion, and the return key a line break. */
const trim = (typed: string) => typed.trim();

export const editBoxes: Record<TextField, EditBox> = {
  NickName: { title: '請輸入昵稱', isValid: (typed) => trim(typed) !== '', toValue: trim },
  // An empty text is refused, but one of spaces deletes the introduction.
  Detail: { title: '請輸入介紹', isValid: () => true, toValue: trim },
  Mobile: {
    title: '請輸入手機號(不含區號)',
    missing: '請輸入手機號',
    isValid: (typed) => [MainlandPhone, HMTPhone].some((pattern) => pattern.test(normalizeContact(typed))),
    fault: '手機號格式不正確',
    toValue: normalizeContact,
    isContact: true,
    inputMode: 'numeric',
  },
  Email: {
    title: '請輸入郵箱',
    isValid: (typed) => Email.test(trim(typed)),
    fault: '郵箱格式不正確',
    toValue: (typed) => trim(typed).toLowerCase(),
    isContact: true,
    inputMode: 'email',
  },
};

export function faultOf(field: TextField, typed: string) {
  const { title, missing = title, isValid, fault = title } = editBoxes[field];
  if (!typed) return missing;
  return isValid(typed) ? undefined : fault;
}

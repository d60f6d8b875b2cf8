import type { InputModeOptions } from 'react-native';
import { ContactPatterns } from '#/utils/text/contactPatterns';

/** The fields of the user's record that are edited as a text. */
export type TextField = 'NickName' | 'Detail' | 'Mobile' | 'Email';

interface EditBox {
  title: string;
  /** Told when nothing was typed; the title says it too unless this does. */
  missing?: string;
  isValid: (typed: string) => boolean;
  /** Told when the text is not valid. */
  fault?: string;
  /** What is sent of the typed text. */
  toValue: (typed: string) => string;
  /** A contact is never sent unchanged; its box takes line breaks. */
  isContact?: boolean;
  /** Unlike a keyboard type, it also reaches the boxes of several lines in browsers. */
  inputMode?: InputModeOptions;
}

const { Email, HMTPhone, MainlandPhone } = ContactPatterns;

const trim = (typed: string) => typed.trim();
const withoutBlanks = (typed: string) => typed.replace(/\s/g, '');

export const editBoxes: Record<TextField, EditBox> = {
  NickName: { title: '請輸入昵稱', isValid: (typed) => trim(typed) !== '', toValue: trim },
  Detail: { title: '請輸入介紹', isValid: (typed) => trim(typed) !== '', toValue: trim },
  Mobile: {
    title: '請輸入手機號(不含區號)',
    missing: '請輸入手機號',
    isValid: (typed) => [MainlandPhone, HMTPhone].some((pattern) => pattern.test(withoutBlanks(typed))),
    fault: '手機號格式不正確',
    toValue: withoutBlanks,
    isContact: true,
    inputMode: 'tel',
  },
  Email: {
    title: '請輸入郵箱',
    isValid: (typed) => Email.test(typed),
    fault: '郵箱格式不正確',
    toValue: (typed) => trim(typed).toLocaleLowerCase(),
    isContact: true,
    inputMode: 'email',
  },
};

/** What is wrong with a typed text, if anything. */
export function findFault(field: TextField, typed: string) {
  const { title, missing = title, isValid, fault = title } = editBoxes[field];
  if (!typed) return missing;
  return isValid(typed) ? undefined : fault;
}

/** Characters of a security password, of any kind. */
export const PASSWORD_LENGTH = 6;

export interface PhoneNumber {
  /** Digits; empty until one is chosen. */
  area: string;
  phone: string;
}

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** The user may have bound the number with its area code or without. */
const isBoundNumber = (bound: string, { area, phone }: PhoneNumber) =>
  [phone, area + phone].some((typed) => digitsOf(typed) === digitsOf(bound));

/** What speaks against a code for this number. */
export function faultOfPhone(typed: PhoneNumber, bound: string) {
  if (!typed.area) return '请選擇地區';
  if (!typed.phone) return '請輸入手機號';
  if (!isBoundNumber(bound, typed)) return '請輸入已綁定的手機號';
  return undefined;
}

/** What speaks against a new password that is typed twice. */
export function faultOfNew(password: string, confirmation: string) {
  if (password.length !== PASSWORD_LENGTH) return '請設置6位數字密碼';
  if (!confirmation) return '請輸入確認密碼';
  if (password !== confirmation) return '設置密碼與確認密碼不一致';
  return undefined;
}

/** The length of a security password. Any characters are allowed. */
export const PASSWORD_LENGTH = 6;

export interface PhoneNumber {
  /** The country code's digits; empty until one is selected. */
  area: string;
  phone: string;
}

/** A phone number's digits without the leading 0 of national formats. */
const digitsOf = (text: string) => text.replace(/\D/g, '').replace(/^0+/, '');

/**
 * Compares the numbers with and without country code, because the bound number may contain it or not. Of a masked
 * number, like 091****678, only the end is compared.
 */
const isBoundNumber = (bound: string, { area, phone }: PhoneNumber) =>
  (bound.includes('*') && digitsOf(phone).endsWith(digitsOf(bound.replace(/.*\*/, '')))) ||
  [phone, area + phone, area + digitsOf(phone)].some((typed) => digitsOf(typed) === digitsOf(bound));

/** The error that prevents sending a verification code, if any. */
export function faultOfPhone(typed: PhoneNumber, bound: string) {
  if (!typed.area) return '请選擇地區';
  if (!typed.phone) return '請輸入手機號';
  if (!isBoundNumber(bound, typed)) return '請輸入已綁定的手機號';
  return undefined;
}

/** The error in a new password and its confirmation, if any. */
export function faultOfNew(password: string, confirmation: string) {
  if (password.length !== PASSWORD_LENGTH) return '請設置6位數字密碼';
  if (!confirmation) return '請輸入確認密碼';
  if (password !== confirmation) return '設置密碼與確認密碼不一致';
  return undefined;
}

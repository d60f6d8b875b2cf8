/** The length of a security password. Only this is checked, although the message asks for digits. */
export const PASSWORD_LENGTH = 6;

export interface PhoneNumber {
  /** The country code's digits; empty until one is selected. */
  area: string;
  phone: string;
}

/** A phone number's digits without the leading 0 of national formats. */
const digitsOf = (text: string) => text.replace(/\D/g, '').replace(/^0+/, '');

function isBoundNumber({ area, phone }: PhoneNumber, bound: string) {
  // A masked number, like 091****678, may begin with the country code or a 0, so only its end is compared.
  if (bound.includes('*')) return digitsOf(phone).endsWith(digitsOf(bound.slice(bound.lastIndexOf('*') + 1)));
  // `bound` may lack the area (0912345678), have it before the 0 (2250701234567), or in its place (886912345678).
  return [phone, area + phone, area + digitsOf(phone)].some((variant) => digitsOf(variant) === digitsOf(bound));
}

/** The error that prevents sending a verification code, if any. */
export function faultOfPhone(typed: PhoneNumber, bound: string) {
  if (!typed.area) return '请選擇地區';
  if (!typed.phone) return '請輸入手機號';
  if (!isBoundNumber(typed, bound)) return '請輸入已綁定的手機號';
  return undefined;
}

/** The error in a new password and its confirmation, if any. */
export function faultOfNewPassword(password: string, confirmation: string) {
  if (password.length !== PASSWORD_LENGTH) return '請設置6位數字密碼';
  if (!confirmation) return '請輸入確認密碼';
  if (password !== confirmation) return '設置密碼與確認密碼不一致';
  return undefined;
}

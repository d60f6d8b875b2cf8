const HongKongPhone = /^[4-9]\d{7}$/;
const TaiwanPhone = /^09\d{8}$/;
const MacaoPhone = /^6[68]\d{5}$/;

/** Patterns for e-mail addresses and for phone numbers; only mainland numbers may have their calling code. */
export const ContactPatterns = {
  Email: /^\w+([-+.]\w+)*@\w+([-.]\w+)*\.\w+([-.]\w+)*$/,
  MainlandPhone:
    /^(?:\+?86)?1(?:3\d{3}|5[^4\D]\d{2}|8\d{3}|7(?:[01356789]\d{2}|4(?:0\d|1[0-2]|9\d))|9\d{3}|6[2567]\d{2}|4(?:[14]0\d{3}|[68]\d{4}|[579]\d{2}))\d{6}$/,
  HongKongPhone,
  TaiwanPhone,
  MacaoPhone,
  HMTPhone: new RegExp([HongKongPhone, TaiwanPhone, MacaoPhone].map(({ source }) => source).join('|')),
};

/**
 * Trims an account name, an e-mail address or a phone number. Of a phone number only the digits and a leading plus sign
 * remain: AutoFill enters "(647) 555-1234", and copied numbers may contain invisible characters.
 */
export function normalizeContact(typed: string) {
  const number = typed.replace(/[\s()\p{Pd}\p{Cf}]/gu, '');
  return /^\+?\d+$/.test(number) ? number : typed.trim();
}

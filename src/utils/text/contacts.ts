const HongKongPhone = /^[4-9]\d{7}$/;
const TaiwanPhone = /^09\d{8}$/;
const MacaoPhone = /^6[68]\d{5}$/;

/** Patterns for e-mail addresses and for phone numbers without calling code. */
export const ContactPatterns = {
  Email: /^\w+([-+.]\w+)*@\w+([-.]\w+)*\.\w+([-.]\w+)*$/,
  MainlandPhone:
    /^(?:\+?86)?1(?:3\d{3}|5[^4\D]\d{2}|8\d{3}|7(?:[01356789]\d{2}|4(?:0\d|1[0-2]|9\d))|9[189]\d{2}|6[567]\d{2}|4(?:[14]0\d{3}|[68]\d{4}|[579]\d{2}))\d{6}$/,
  HongKongPhone,
  TaiwanPhone,
  MacaoPhone,
  HMTPhone: new RegExp([HongKongPhone, TaiwanPhone, MacaoPhone].map(({ source }) => source).join('|')),
};

/** Normalizes a typed phone number or e-mail address as the services compare it. Other account names are trimmed. */
export function normalizeContact(typed: string) {
  const isContact = /@|^[\d+\s]+$/.test(typed);
  return isContact ? typed.replace(/\s/g, '').toLowerCase() : typed.trim();
}

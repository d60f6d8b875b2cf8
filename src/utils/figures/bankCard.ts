import bankColors from '../tables/bankColors.json';

const colors: Record<string, string> = bankColors;

/** The brand colour of a bank by its code; empty texts for an unknown bank. */
export function getBankCardColor({ code, opacity = 1 }: { code: string; opacity?: number }) {
  const hex = colors[code];
  if (!hex) return { hex: '', rgba: '' };
  const [red, green, blue] = [1, 3, 5].map((start) => parseInt(hex.slice(start, start + 2), 16));
  return { hex, rgba: `rgba(${red}, ${green}, ${blue}, ${opacity})` };
}

/** The services may send a card number as a number. */
type CardNumber = string | number;

export const tailOf = (cardNumber: CardNumber = '') => String(cardNumber).slice(-4);

/** Formats a card number in groups of four, masking all but the last `count` digits. */
export function formatBankCardNumber({ cardNumber = '', count = 4 }: { cardNumber?: CardNumber; count?: number }) {
  const digits = String(cardNumber).replace(/\D/g, '');
  const hidden = Math.max(0, digits.length - count);
  return ('*'.repeat(hidden) + digits.slice(hidden)).replace(/.{4}(?=.)/g, '$& ');
}

import bankColors from '../tables/bankColors.json';

const colors: Record<string, string> = bankColors;

/** The brand colour of the bank with that code; empty texts for a bank without one. */
export function getBankCardColor({ code, opacity = 1 }: { code: string; opacity?: number }) {
  const hex = colors[code];
  if (!hex) return { hex: '', rgba: '' };
  const [red, green, blue] = [1, 3, 5].map((start) => parseInt(hex.slice(start, start + 2), 16));
  return { hex, rgba: `rgba(${red}, ${green}, ${blue}, ${opacity})` };
}

/** The last four digits, which alone may be seen of a card's number. */
export const tailOf = (cardNumber = '') => cardNumber.slice(-4);

/** Groups of four, with all but the last `count` digits masked. */
export function formatBankCardNumber({ cardNumber = '', count = 4 }: { cardNumber?: string; count?: number }) {
  const digits = cardNumber.replace(/\D/g, '');
  const hidden = Math.max(0, digits.length - count);
  return ('*'.repeat(hidden) + digits.slice(hidden)).replace(/.{4}(?=.)/g, '$& ');
}

import { isPlainDecimal, toWholeCents } from '#/utils/figures/money';

/** The directions of a transfer: 0 takes money out of the balance treasure, 1 puts money in. */
export const directions = {
  0: {
    word: '轉出',
    target: '余額',
    source: '我的余額寶',
    tooMuch: '轉入金額不能大於余額寶總額',
    ConvertType: 2,
    reached: '我的余額',
    next: '查看余額',
  },
  1: {
    word: '轉入',
    target: '余額寶',
    source: '我的余額',
    tooMuch: '轉入金額不能大於總余額',
    ConvertType: 1,
    reached: '我的余額寶',
    next: '查看余額寶',
  },
} as const;

/** Parses the entered amount to cents, or returns the error. Zero is left to the service to refuse. */
export function readAmount(text: string, available: number, tooMuch: string) {
  if (!isPlainDecimal(text.trim())) return { fault: '請輸入有效金額' };
  const cents = toWholeCents(text.trim());
  return cents > Math.round(available) ? { fault: tooMuch } : { cents };
}

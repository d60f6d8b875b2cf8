import { isPlainDecimal, toWholeCents } from '#/utils/figures/money';

/** Parses an entered amount to cents; undefined if it is invalid. Zero is left to the service to refuse. */
export function readAmount(text: string) {
  const amount = text.trim();
  return isPlainDecimal(amount) ? toWholeCents(amount) : undefined;
}

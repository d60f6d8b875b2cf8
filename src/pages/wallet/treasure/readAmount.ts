import { isUnsignedDecimal, toWholeCents } from '#/utils/figures/money';

/** Parses an entered amount to cents; undefined if it is invalid. Zero is valid here; the service refuses it. */
export function readAmount(text: string) {
  const amount = text.trim();
  return isUnsignedDecimal(amount) ? toWholeCents(amount) : undefined;
}

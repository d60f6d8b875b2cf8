import { cbc } from '@noble/ciphers/aes.js';
import { fromBase64, toBase64 } from '#/platform/files/base64';
import { toHttps } from '#/platform/connections/toHttps';

const encode = (text: string) => new TextEncoder().encode(text);

// The services use the key as initialisation vector, too. PKCS7 padding is the library's default.
const cipherOf = (key: string) => cbc(encode(key), encode(key).slice(0, 16));

/** Base64 of the ciphertext. */
export const encrypt_with_aes = (text: string, key: string) => text && toBase64(cipherOf(key).encrypt(encode(text)));

/** The text as it was enciphered. Fails when the bytes are no text, as after a wrong key. */
export const decipher = (ciphertext: string, key: string) =>
  ciphertext && new TextDecoder('utf-8', { fatal: true }).decode(cipherOf(key).decrypt(fromBase64(ciphertext)));

/** An enciphered address. */
export function decrypt_with_aes<Text extends string | undefined>(ciphertext: Text, key: string): Text | string {
  if (!ciphertext) return ciphertext;
  const text = decipher(ciphertext, key);
  return text.includes('https') ? text : toHttps(text);
}

import { cbc } from '@noble/ciphers/aes.js';
import { toHttps } from '#/platform/connections/toHttps';
import { fromBase64, toBase64 } from '#/platform/files/base64';

const encode = (text: string) => new TextEncoder().encode(text);
const decode = (bytes: Uint8Array) => new TextDecoder('utf-8', { fatal: true }).decode(bytes);

// The key's first 16 bytes are the initialisation vector, as at the services. By default, the library pads with PKCS7.
const cipherOf = (key: string, options?: { disablePadding: boolean }) =>
  cbc(encode(key), encode(key).slice(0, 16), options);

/** Encrypts a text; the result is Base64. */
export const encrypt_with_aes = (text: string, key: string) => text && toBase64(cipherOf(key).encrypt(encode(text)));

/** Decrypts a text. Throws when the result is not valid UTF-8, as after a wrong key. */
export const decipher = (ciphertext: string, key: string) =>
  ciphertext && decode(cipherOf(key).decrypt(fromBase64(ciphertext)));

/** Decrypts a web address and upgrades it to https, unless "https" stands anywhere in it. */
export function decrypt_with_aes<Text extends string | undefined>(ciphertext: Text, key: string): Text | string {
  if (!ciphertext) return ciphertext;
  const padded = cipherOf(key, { disablePadding: true }).decrypt(fromBase64(ciphertext));
  // Only the padding's last byte counts, its length. `decipher` would refuse an address whose other bytes differ.
  const length = Math.max(padded.length - padded.at(-1)!, 0);
  const text = decode(padded.slice(0, length));
  return text.includes('https') ? text : toHttps(text);
}

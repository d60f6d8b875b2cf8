import AES from 'crypto-js/aes';
import Utf8 from 'crypto-js/enc-utf8';
import { device } from '#/platform/device';

// The services use the key as initialisation vector, too. CBC and PKCS7 are the library's defaults.
const settings = (key: string) => [Utf8.parse(key), { iv: Utf8.parse(key) }] as const;

/** Base64 of the ciphertext. */
export const encrypt_with_aes = (text: string, key: string) =>
  text && AES.encrypt(Utf8.parse(text), ...settings(key)).toString();

/** The text as it was enciphered. Fails when the bytes are no text, as after a wrong key. */
export const decipher = (ciphertext: string, key: string) =>
  ciphertext && AES.decrypt(ciphertext, ...settings(key)).toString(Utf8);

/** An enciphered address; iPhones load nothing over plain http. */
export function decrypt_with_aes(ciphertext: string, key: string) {
  const text = decipher(ciphertext, key);
  return device.os === 'ios' && !text.includes('https') ? text.replace('http', 'https') : text;
}

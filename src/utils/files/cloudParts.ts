import { decipher, encrypt_with_aes } from './aes';

// Cloud files are stored in parts, each as Base64. In private and shareable files the first characters of each part are
// encrypted, and all others are readable. The company's pages share the format.
const HEAD_LENGTH = 10;
const HEAD_MARK = '+szaoka+';

/** Encryption key by `EncodeType`: 1 is private, 2 is shareable, all others are not encrypted. */
export function selectKey(encodeType: number, keys?: { PrivateKey: string; ShareKey: string }) {
  if (encodeType === 1) return keys?.PrivateKey ?? '';
  if (encodeType === 2) return keys?.ShareKey ?? '';
  return '';
}

export const encryptHead = (base64: string, key: string) =>
  key ? encrypt_with_aes(base64.slice(0, HEAD_LENGTH), key) + HEAD_MARK + base64.slice(HEAD_LENGTH) : base64;

export function decryptHead(text: string, key: string) {
  const headEnd = key ? text.indexOf(HEAD_MARK) : -1;
  return headEnd < 0 ? text : decipher(text.slice(0, headEnd), key) + text.slice(headEnd + HEAD_MARK.length);
}

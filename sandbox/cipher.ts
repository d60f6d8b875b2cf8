import { createCipheriv, createDecipheriv } from 'node:crypto';
import environment from '../src/config/sandbox.json';

// The AES key shared by app and services; also used as the initialisation vector.
const key = environment.settings.AES_KEY;

export function encipher(text: string, secret = key) {
  const cipher = createCipheriv('aes-128-cbc', secret, secret);
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64');
}

/** Decrypts a text; undefined if it was not encrypted with this key. */
export function decipher(text: string, secret = key) {
  try {
    const cipher = createDecipheriv('aes-128-cbc', secret, secret);
    return cipher.update(text, 'base64', 'utf8') + cipher.final('utf8');
  } catch {
    return undefined;
  }
}

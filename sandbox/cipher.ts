import { createCipheriv, createDecipheriv } from 'node:crypto';
import environment from '../src/config/sandbox.json';

// The key that the app and the services share. Each key is also its own initialisation vector.
const { AES_KEY } = environment.settings;

export function encipher(text: string, key = AES_KEY) {
  const cipher = createCipheriv('aes-128-cbc', key, key);
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64');
}

/** Decrypts a text; undefined if it was not encrypted with this key. */
export function decipher(text: string, key = AES_KEY) {
  try {
    const cipher = createDecipheriv('aes-128-cbc', key, key);
    return cipher.update(text, 'base64', 'utf8') + cipher.final('utf8');
  } catch {
    return undefined;
  }
}

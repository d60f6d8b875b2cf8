import { createCipheriv, createDecipheriv } from 'node:crypto';
import environment from '../src/config/environment.json';

// The services and the app share the key; it serves as initialisation vector, too.
const key = environment.settings.AES_KEY;

export function encipher(text: string, secret = key) {
  const cipher = createCipheriv('aes-128-cbc', secret, secret);
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64');
}

/** Nothing when the text was not enciphered with the key. */
export function decipher(text: string, secret = key) {
  try {
    const cipher = createDecipheriv('aes-128-cbc', secret, secret);
    return cipher.update(text, 'base64', 'utf8') + cipher.final('utf8');
  } catch {
    return undefined;
  }
}

import { createCipheriv } from 'node:crypto';
import { decipher, decrypt_with_aes, encrypt_with_aes } from './aes';

const key = '0123456789abcdef';

test('matches the services: AES-128-CBC with the key as vector', () => {
  for (const text of ['https://a.b/影片.m3u8', key]) {
    const cipher = createCipheriv('aes-128-cbc', key, key);
    const expected = cipher.update(text, 'utf8', 'base64') + cipher.final('base64');
    expect(encrypt_with_aes(text, key)).toBe(expected);
    expect(decipher(expected, key)).toBe(text);
  }
  expect([encrypt_with_aes('', key), decrypt_with_aes('', key)]).toEqual(['', '']);
});

test('a deciphered address is on https, unless it mentions https anywhere', () => {
  const read = (text: string) => decrypt_with_aes(encrypt_with_aes(text, key), key);
  expect(read('http://a.b/c')).toBe('https://a.b/c');
  expect(decrypt_with_aes(undefined, key)).toBeUndefined();
  expect(read('http://a.b/?to=https://c')).toBe('http://a.b/?to=https://c');
});

test('only the last byte of an address’s padding counts', () => {
  const cipher = createCipheriv('aes-128-cbc', key, key).setAutoPadding(false);
  const address = cipher.update('https://a.b\0\0\0\0\x05', 'utf8', 'base64') + cipher.final('base64');
  expect(decrypt_with_aes(address, key)).toBe('https://a.b');
});

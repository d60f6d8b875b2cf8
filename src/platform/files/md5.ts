import { CryptoDigestAlgorithm, digest } from 'expo-crypto';

/** The MD5 hash of the data as hexadecimal text. */
export async function md5(data: Uint8Array<ArrayBuffer>) {
  const hash = new Uint8Array(await digest(CryptoDigestAlgorithm.MD5, data));
  return Array.from(hash, (byte) => byte.toString(16).padStart(2, '0')).join('');
}

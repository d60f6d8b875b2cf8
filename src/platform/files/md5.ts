import { bytesToHex } from '@noble/hashes/utils.js';
import { CryptoDigestAlgorithm, digest } from 'expo-crypto';

/** The MD5 hash of the data as hexadecimal text. */
export const md5 = async (data: Uint8Array<ArrayBuffer>) =>
  bytesToHex(new Uint8Array(await digest(CryptoDigestAlgorithm.MD5, data)));

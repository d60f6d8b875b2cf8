import { md5 as digest } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';

/** Web Crypto has no MD5. */
export const md5 = async (data: Uint8Array<ArrayBuffer>) => bytesToHex(digest(data));

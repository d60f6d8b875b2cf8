import { md5 as digest } from '@noble/hashes/legacy';
import { bytesToHex } from '@noble/hashes/utils';

/** Browsers have every digest but this one. */
export const md5 = async (data: Uint8Array<ArrayBuffer>) => bytesToHex(digest(data));

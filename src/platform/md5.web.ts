import 'crypto-js/lib-typedarrays';
import { lib } from 'crypto-js/core';
import MD5 from 'crypto-js/md5';

/** Browsers have every digest but this one. */
export const md5 = async (data: Uint8Array<ArrayBuffer>) => MD5(lib.WordArray.create(data)).toString();

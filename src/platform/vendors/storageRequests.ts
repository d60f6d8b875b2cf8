import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import axios, { isAxiosError, type Method } from 'axios';
import { Platform } from 'react-native';
import { UPLOAD_TIMEOUT, watchUpload } from '../connections/watchUpload';
import { toBase64 } from '../files/base64';
import { getFileType } from '../files/fileTypes';
import { noteAnswer } from '../reportError';
import { retry } from '../retry';

export interface SessionCredential {
  tmpSecretId: string;
  tmpSecretKey: string;
  sessionToken: string;
  /** Start and expiry in epoch seconds, which may have decimals. */
  startTime: number;
  expiredTime: number;
}

export interface StorageRequest {
  method: Method;
  /** Address of the bucket. */
  bucket: string;
  key: string;
  query?: Record<string, string>;
  body?: Uint8Array<ArrayBuffer> | string;
  /** MD5 hash of the body, with which the storage checks what it has received. */
  digest?: string;
  signal: AbortSignal;
  onSent?: (bytes: number) => void;
  /** Requests new credentials; they are shared by all requests until they expire. */
  provideCredentials: () => Promise<SessionCredential | undefined>;
}

export const objectAddress = (bucket: string, key: string) =>
  `${bucket}/${key.split('/').map(encodeURIComponent).join('/')}`;

/** `until` is the expiry by this phone's clock, which may differ from the storage's. */
let cached: (SessionCredential & { until: number }) | undefined;
/** Parallel transfers share one request for credentials. */
let loading: Promise<void> | undefined;

export function forgetCredentials() {
  cached = undefined;
}

async function loadCredentials(provide: StorageRequest['provideCredentials']) {
  const loaded = await provide();
  cached = loaded && { ...loaded, until: Date.now() + (loaded.expiredTime - loaded.startTime) * 1000 };
}

async function getCredentials(provide: StorageRequest['provideCredentials']) {
  if (!cached || cached.until <= Date.now()) {
    loading ??= loadCredentials(provide).finally(() => (loading = undefined));
    await loading;
  }
  if (!cached) throw new Error('no credentials');
  return cached;
}

/** Sends a signed request, which is repeated after a lost connection or while the storage is busy. */
export const sendToStorage = (request: StorageRequest) =>
  retry(
    () => sendSigned(request),
    { attempts: 4, firstPause: 1000, longestPause: 4000 },
    (error) => isAxiosError(error) && !request.signal.aborted && (!error.response || error.response.status >= 500),
  );

/** Renews the credentials once if they were refused. */
async function sendSigned(request: StorageRequest) {
  const credentials = await getCredentials(request.provideCredentials);
  try {
    const answer = await signAndSend(request, credentials);
    noteAnswer(request.bucket, true);
    return answer;
  } catch (error) {
    if (!request.signal.aborted) noteAnswer(request.bucket, isAxiosError(error) && !!error.response);
    if (!isAxiosError(error) || error.response?.status !== 403) throw error;
    // Another transfer may have renewed the credentials already.
    if (cached === credentials) cached = undefined;
    return signAndSend(request, await getCredentials(request.provideCredentials));
  }
}

/** Gives the phone's network module Base64: React Native's own conversion would block the app several times as long. */
const toBody = (data: StorageRequest['body']) =>
  Platform.OS === 'web' || !(data instanceof Uint8Array) ? data : { base64: toBase64(data) };

function signAndSend(
  { method, bucket, key, query = {}, body, digest, signal, onSent }: StorageRequest,
  credentials: SessionCredential,
) {
  // Not `signal` itself: a silent upload ends, too, but is sent again.
  const end = new AbortController();
  const watch = watchUpload(() => end.abort(), signal);
  const answer = axios.request<string>({
    method,
    url: objectAddress(bucket, key),
    params: query,
    // Without a body axios drops the content type, but the storage takes a file's type from the request that starts its
    // multipart upload.
    data: toBody(body) ?? '',
    // By default, axios would send `{ base64 }` as JSON.
    transformRequest: (data) => data,
    signal: end.signal,
    responseType: 'text',
    timeout: UPLOAD_TIMEOUT,
    headers: {
      Authorization: sign(method, key, query, credentials),
      'x-cos-security-token': credentials.sessionToken,
      'Content-Type': getFileType(key),
      ...(digest && { 'Content-MD5': toBase64(hexToBytes(digest)) }),
    },
    onUploadProgress({ loaded }) {
      watch.noteProgress(loaded);
      onSent?.(loaded);
    },
  });
  return answer.finally(watch.stop);
}

const hmacSha1 = (key: string, text: string) => bytesToHex(hmac(sha1, utf8ToBytes(key), utf8ToBytes(text)));

function sign(method: Method, key: string, query: Record<string, string>, credentials: SessionCredential) {
  const time = `${Math.floor(credentials.startTime)};${Math.floor(credentials.expiredTime)}`;
  const names = Object.keys(query).sort();
  const fields = names.map((name) => `${name.toLowerCase()}=${encodeURIComponent(query[name]!)}`);
  const request = `${method.toLowerCase()}\n/${key}\n${fields.join('&')}\n\n`;
  const signKey = hmacSha1(credentials.tmpSecretKey, time);
  const signature = hmacSha1(signKey, `sha1\n${time}\n${bytesToHex(sha1(utf8ToBytes(request)))}\n`);
  return [
    'q-sign-algorithm=sha1',
    `q-ak=${credentials.tmpSecretId}`,
    `q-sign-time=${time}`,
    `q-key-time=${time}`,
    'q-header-list=',
    `q-url-param-list=${names.join(';').toLowerCase()}`,
    `q-signature=${signature}`,
  ].join('&');
}

import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import axios, { isAxiosError, type Method } from 'axios';
import { Platform } from 'react-native';
import { toBase64 } from '../files/base64';
import { openFile } from '../files/files';
import { getFileType } from '../files/fileTypes';
import { ignoreError } from '../ignoreError';
import { md5 } from '../files/md5';

export interface SessionCredential {
  tmpSecretId: string;
  tmpSecretKey: string;
  sessionToken: string;
  /** Expiry in epoch seconds. */
  startTime: number;
  expiredTime: number;
}

/** Error of a request that got no answer. */
export interface ClientError {
  name: string;
  message: string;
  details?: string;
}

/** Error of a request that the storage has refused. */
export interface ServiceError extends ClientError {
  statusCode: number;
  httpMsg: string;
  requestId?: string;
  serviceName: string;
}

export type TransferState = 'IN_PROGRESS' | 'COMPLETED' | 'FAILED' | 'CANCELED';

export interface TransferCallbacks {
  successCallBack?: (result: { accessUrl: string }) => void;
  failCallBack?: (clientError?: ClientError, serviceError?: ServiceError) => void;
  stateCallback?: (state: TransferState) => void;
  progressCallback?: (done: number, total: number) => void;
  /** Called when a multipart upload has started; its id allows resuming the upload after a failure. */
  initMultipleUploadCallback?: (uploadId: string) => void;
}

export interface Upload extends TransferCallbacks {
  bucket: string;
  cosPath: string;
  srcPath: string;
  uploadId?: string;
}

export interface TransferTask {
  cancel(): void;
}

interface TransferSettings {
  /** Files larger than `partSize` bytes are uploaded in parts. */
  multipartAbove: number;
  partSize: number;
}

interface Request {
  method: Method;
  bucket: string;
  key: string;
  query?: Record<string, string>;
  body?: Uint8Array<ArrayBuffer> | string;
  /** MD5 hash of the body, with which the storage checks what it has received. */
  digest?: string;
  signal?: AbortSignal;
  onSent?: (bytes: number) => void;
}

const ATTEMPTS = 4;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Bytes as a phone's network module takes them. React Native's own conversion would block the app several times as long. */
const toBody = (data: Request['body']) =>
  Platform.OS === 'web' || !(data instanceof Uint8Array) ? data : { base64: toBase64(data) };

const readTag = (xml: string, tag: string) => new RegExp(`<${tag}>([^<]*)</${tag}>`).exec(xml)?.[1];

function toErrors(error: unknown): [ClientError?, ServiceError?] {
  if (!isAxiosError(error) || !error.response) {
    const { name, message } = error instanceof Error ? error : new Error(String(error));
    return [{ name, message }];
  }
  const { status, statusText, data } = error.response;
  const xml = String(data);
  const message = readTag(xml, 'Message') ?? error.message;
  const requestId = readTag(xml, 'RequestId');
  const name = readTag(xml, 'Code') ?? error.name;
  return [undefined, { name, message, statusCode: status, httpMsg: statusText, requestId, serviceName: 'COS' }];
}

let provider: (() => Promise<SessionCredential | undefined>) | undefined;
let held: SessionCredential | undefined;
let asked: Promise<SessionCredential | undefined> | undefined;

async function getCredentials() {
  if (!held || held.expiredTime <= Date.now() / 1000) {
    // Parallel transfers share one request for credentials.
    asked ??= provider?.().finally(() => (asked = undefined));
    held = await asked;
  }
  if (!held) throw new Error('no credentials');
  return held;
}

/** Client of the object storage's REST protocol for one region. */
class StorageService {
  constructor(
    private readonly region: string,
    private readonly address: string,
  ) {}

  addressOf(bucket: string, key: string) {
    const base = this.address.replace('{bucket}', bucket).replace('{region}', this.region);
    return `${base}/${key.split('/').map(encodeURIComponent).join('/')}`;
  }

  /**
   * Sends a signed request. It is repeated after a lost connection, and once with new credentials if these were
   * refused.
   */
  async send(request: Request) {
    let isRenewed = false;
    for (let attempt = 1; ; attempt++) {
      const credentials = await getCredentials();
      try {
        return await this.sendOnce(request, credentials);
      } catch (error) {
        if (!isAxiosError(error) || request.signal?.aborted || attempt === ATTEMPTS) throw error;
        if (!error.response) {
          await pause(500 * 2 ** attempt);
        } else if (error.response.status === 403 && !isRenewed) {
          isRenewed = true;
          // Refused credentials are dropped, unless another transfer has already renewed them.
          if (held === credentials) held = undefined;
        } else {
          throw error;
        }
      }
    }
  }

  private async sendOnce(
    { method, bucket, key, query = {}, body, digest, signal, onSent }: Request,
    credentials: SessionCredential,
  ) {
    const { data } = await axios.request<string>({
      method,
      url: this.addressOf(bucket, key),
      params: query,
      data: toBody(body),
      transformRequest: (data) => data,
      signal,
      responseType: 'text',
      // Long enough for one part on a slow network, but not endless on a broken connection.
      timeout: 120_000,
      headers: {
        Authorization: sign(method, key, query, credentials),
        'x-cos-security-token': credentials.sessionToken,
        'Content-Type': getFileType(key),
        ...(digest && { 'Content-MD5': toBase64(hexToBytes(digest)) }),
      },
      onUploadProgress: ({ loaded }) => onSent?.(loaded),
    });
    return data;
  }
}

class TransferManager {
  constructor(
    private readonly service: StorageService,
    private readonly settings: TransferSettings,
  ) {}

  upload(options: Upload): TransferTask {
    const abort = new AbortController();
    this.report(options, this.send(options, abort.signal), abort.signal);
    return { cancel: () => abort.abort() };
  }

  private report(options: Upload, transfer: Promise<void>, signal: AbortSignal) {
    const { bucket, cosPath, successCallBack, failCallBack, stateCallback } = options;
    stateCallback?.('IN_PROGRESS');
    transfer.then(
      () => {
        stateCallback?.('COMPLETED');
        successCallBack?.({ accessUrl: this.service.addressOf(bucket, cosPath) });
      },
      (error: unknown) => {
        stateCallback?.(signal.aborted ? 'CANCELED' : 'FAILED');
        failCallBack?.(...toErrors(error));
      },
    );
  }

  private async send({ bucket, cosPath: key, srcPath, progressCallback, ...options }: Upload, signal: AbortSignal) {
    const { multipartAbove, partSize } = this.settings;
    const { size, read } = await openFile(srcPath);
    const put = async (start: number, end: number, query?: Record<string, string>, stored?: string) => {
      const body = await read(start, end);
      const digest = await md5(body);
      if (digest !== stored) {
        const onSent = (bytes: number) => progressCallback?.(start + Math.min(bytes, end - start), size);
        await this.service.send({ method: 'PUT', bucket, key, query, body, digest, signal, onSent });
      }
      progressCallback?.(end, size);
      return digest;
    };

    if (size <= multipartAbove) return void (await put(0, size));

    const request = { bucket, key, signal };
    const stored = await this.findParts(request, options.uploadId);
    const uploadId = stored ? options.uploadId! : await this.beginParts(request);
    options.initMultipleUploadCallback?.(uploadId);
    let parts = '';
    for (let number = 1, start = 0; start < size; number++, start += partSize) {
      const query = { partNumber: String(number), uploadId };
      const digest = await put(start, Math.min(start + partSize, size), query, stored?.get(number));
      parts += `<Part><PartNumber>${number}</PartNumber><ETag>"${digest}"</ETag></Part>`;
    }
    const body = `<CompleteMultipartUpload>${parts}</CompleteMultipartUpload>`;
    await this.service.send({ ...request, method: 'POST', query: { uploadId }, body });
  }

  /**
   * Returns the MD5 hashes of the parts that were stored before an upload was interrupted; undefined if the storage no
   * longer knows the upload.
   */
  private async findParts(request: Omit<Request, 'method'>, uploadId?: string) {
    if (!uploadId) return undefined;
    const xml = await this.service.send({ ...request, method: 'GET', query: { uploadId } }).catch(ignoreError);
    const parts = xml?.matchAll(/<PartNumber>(\d+)<\/PartNumber>\s*<ETag>"?(\w+)/g);
    return parts && new Map(Array.from(parts, ([, number, digest]) => [Number(number), digest]));
  }

  private async beginParts(request: Omit<Request, 'method'>) {
    const xml = await this.service.send({ ...request, method: 'POST', query: { uploads: '' } });
    return readTag(xml, 'UploadId') ?? '';
  }
}

const services = new Map<string, StorageService>();
const managers = new Map<string, TransferManager>();

/** Registers storage clients and transfer managers by region. They call `provider` whenever they need credentials. */
export const objectStorage = {
  initWithSessionCredential(next: typeof provider) {
    provider = next;
  },
  forceInvalidationCredential() {
    held = undefined;
  },
  /** `address` is the address pattern of buckets, with "{bucket}" and "{region}" as placeholders. */
  registerService(region: string, address: string) {
    services.set(region, new StorageService(region, address));
  },
  registerTransferManager(region: string, settings: TransferSettings) {
    managers.set(region, new TransferManager(services.get(region)!, settings));
  },
  getTransferManager: (region: string) => managers.get(region),
};

function sign(method: Method, key: string, query: Record<string, string>, credentials: SessionCredential) {
  const time = `${Math.floor(credentials.startTime)};${Math.floor(credentials.expiredTime)}`;
  const names = Object.keys(query).sort();
  const fields = names.map((name) => `${name.toLowerCase()}=${encodeURIComponent(query[name]!)}`);
  const request = `${method.toLowerCase()}\n/${key}\n${fields.join('&')}\n\n`;
  const sign = (key: string, text: string) => bytesToHex(hmac(sha1, utf8ToBytes(key), utf8ToBytes(text)));
  const signKey = sign(credentials.tmpSecretKey, time);
  const signature = sign(signKey, `sha1\n${time}\n${bytesToHex(sha1(utf8ToBytes(request)))}\n`);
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

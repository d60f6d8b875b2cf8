import { isAxiosError } from 'axios';
import { openFile } from '../files/files';
import { md5 } from '../files/md5';
import { reportError } from '../reportError';
import { objectAddress, sendToStorage, type StorageRequest } from './storageRequests';

export { forgetCredentials } from './storageRequests';

/** Any failure but a refusal, such as a lost connection, a cancelled upload or an unreadable file. */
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

export interface Upload extends Pick<StorageRequest, 'bucket' | 'provideCredentials'> {
  /** Key of the new object. */
  cosPath: string;
  srcPath: string;
  /** Id of an interrupted multipart upload to resume. */
  uploadId?: string;
  successCallBack?: (result: { accessUrl: string }) => void;
  failCallBack?: (clientError?: ClientError, serviceError?: ServiceError) => void;
  stateCallback?: (state: 'IN_PROGRESS' | 'COMPLETED' | 'FAILED' | 'CANCELED') => void;
  progressCallback?: (done: number, total: number) => void;
  /** Called when a multipart upload has started; its id allows resuming the upload after a failure. */
  initMultipleUploadCallback?: (uploadId: string) => void;
}

type ObjectRequest = Omit<StorageRequest, 'method'>;

/** Larger files are uploaded in parts. Sizes are in bytes. */
const MULTIPART_ABOVE = 2 * 1024 ** 2;
const PART_SIZE = 1024 ** 2;

/** Starts an upload to the object storage, over its REST protocol. */
export function uploadObject(options: Upload) {
  const { bucket, cosPath, successCallBack, failCallBack, stateCallback } = options;
  const abort = new AbortController();
  stateCallback?.('IN_PROGRESS');
  sendFile(options, abort.signal).then(
    () => {
      stateCallback?.('COMPLETED');
      successCallBack?.({ accessUrl: objectAddress(bucket, cosPath) });
    },
    (error: unknown) => {
      stateCallback?.(abort.signal.aborted ? 'CANCELED' : 'FAILED');
      failCallBack?.(...toErrors(error));
    },
  );
  return { cancel: () => abort.abort() };
}

export const deleteObject = (request: Pick<StorageRequest, 'bucket' | 'key' | 'provideCredentials'>) =>
  sendToStorage({ ...request, method: 'DELETE', signal: new AbortController().signal });

async function sendFile(options: Upload, signal: AbortSignal) {
  const { bucket, cosPath: key, provideCredentials, progressCallback } = options;
  const request = { bucket, key, signal, provideCredentials };
  const { size, read } = await openFile(options.srcPath);
  async function prepareUpload(start: number, end: number) {
    const body = await read(start, end);
    const onSent = (bytes: number) => progressCallback?.(start + Math.min(bytes, end - start), size);
    return { ...request, method: 'PUT', body, digest: await md5(body), onSent } as const;
  }

  if (size <= MULTIPART_ABOVE) {
    await sendToStorage(await prepareUpload(0, size));
    progressCallback?.(size, size);
    return;
  }

  // The storage forgets an upload's ID once it has joined the parts. If that answer was lost, the next request with the
  // ID fails although the file has arrived, which its size shows.
  async function isStored() {
    const answer = await sendToStorage({ ...request, method: 'HEAD' }).catch(reportError);
    return Number(answer?.headers['content-length']) === size;
  }
  const interrupted = options.uploadId ? await findParts(request, options.uploadId) : undefined;
  if (options.uploadId && !interrupted && (await isStored())) return;
  const { uploadId, digests } = interrupted ?? (await beginParts(request));
  options.initMultipleUploadCallback?.(uploadId);
  let parts = '';
  for (let start = 0; start < size; start += PART_SIZE) {
    const end = Math.min(start + PART_SIZE, size);
    const number = start / PART_SIZE + 1;
    const part = { ...(await prepareUpload(start, end)), query: { partNumber: String(number), uploadId } };
    // The ETag of a part is its hash in quotes.
    const etag = digests.get(number) === part.digest ? `"${part.digest}"` : (await sendToStorage(part)).headers.etag;
    progressCallback?.(end, size);
    parts += `<Part><PartNumber>${number}</PartNumber><ETag>${etag}</ETag></Part>`;
  }
  try {
    await joinParts(request, uploadId, parts);
  } catch (error) {
    const isUnknownID = isAxiosError(error) && error.response?.status === 404;
    if (!isUnknownID || !(await isStored())) throw error;
  }
}

async function joinParts(request: ObjectRequest, uploadId: string, parts: string) {
  const body = `<CompleteMultipartUpload>${parts}</CompleteMultipartUpload>`;
  const { data } = await sendToStorage({ ...request, method: 'POST', query: { uploadId }, body });
  // Joining large files takes long, so the storage answers with status 200 before it knows the outcome.
  if (!readTag(data, 'ETag')) throw new Error(readTag(data, 'Message') ?? 'The parts were not joined');
}

const readTag = (xml: string, tag: string) => new RegExp(`<${tag}>([^<]*)</${tag}>`).exec(xml)?.[1];

/** An interrupted upload, with the MD5 hashes of its stored parts; undefined if the storage does not tell. */
async function findParts(request: ObjectRequest, uploadId: string) {
  const answer = await sendToStorage({ ...request, method: 'GET', query: { uploadId } }).catch(reportError);
  const parts = answer?.data.matchAll(/<PartNumber>(\d+)<\/PartNumber>.*?<ETag>(?:"|&quot;)?(\w+)/gs);
  return parts && { uploadId, digests: new Map(Array.from(parts, ([, number, digest]) => [Number(number), digest])) };
}

async function beginParts(request: ObjectRequest) {
  const { data } = await sendToStorage({ ...request, method: 'POST', query: { uploads: '' } });
  return { uploadId: readTag(data, 'UploadId') ?? '', digests: new Map<number, string>() };
}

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

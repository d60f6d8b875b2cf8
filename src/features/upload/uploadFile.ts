import { getLocalPath } from '#/platform/files/localPath';
import { reportError } from '#/platform/reportError';
import type { ClientError, ServiceError, Upload } from '#/platform/vendors/objectStorage';
import { beforeLoginEnds } from '#/store/logins';
import { getFileNameByPath } from '#/utils/files/mediaFiles';
import { TencentCosToken } from './tencentCosToken';

/** The error with which `uploadFile` rejects; empty when the upload was cancelled. */
export interface UploadFailure {
  clientError?: ClientError;
  serviceError?: ServiceError;
}

export const isCancelled = ({ clientError, serviceError }: UploadFailure) => !clientError && !serviceError;

export const UPLOAD_FAILED = '上傳失敗，請稍後再試';

/** The object storage's error codes, for the message to the user and for support. */
export const describeUploadFailure = ({ clientError, serviceError }: UploadFailure) =>
  serviceError
    ? TencentCosToken.getCosXmlServiceErrorMessage(serviceError)
    : clientError && TencentCosToken.getCosXmlClientErrorMessage(clientError);

interface UploadRequest {
  path: string;
  folder: string;
  /** Called with the uploaded share, from 0 to 1. */
  onProgress?: (share: number) => void;
  signal?: AbortSignal;
}

/** Unfinished uploads of large files, by the file's path. */
const unfinished = new Map<string, Pick<Upload, 'cosPath' | 'uploadId'>>();

/**
 * Uploads a local file; resolves with its public address. A large file is resumed where its last upload failed. An
 * upload is cancelled when its user's login ends.
 */
export function uploadFile({ path, folder, onProgress, signal }: UploadRequest) {
  const { cosPath, uploadId } = unfinished.get(path) ?? { cosPath: `${folder}/${getFileNameByPath(path)}` };
  const address = `${TencentCosToken.tokenOptions.EoURL}/${cosPath}`;
  let stopListening = () => {};
  const upload = new Promise<string>((resolve, reject) => {
    const transfer = TencentCosToken.upload({
      srcPath: getLocalPath(path),
      cosPath,
      uploadId,
      initMultipleUploadCallback: (id) => unfinished.set(path, { cosPath, uploadId: id }),
      progressCallback: (done, total) => !signal?.aborted && onProgress?.(total ? done / total : 0),
      successCallBack() {
        unfinished.delete(path);
        resolve(address);
      },
      failCallBack(clientError, serviceError) {
        reportError(clientError ?? serviceError);
        reject({ clientError, serviceError });
      },
    });
    function cancel() {
      reject({});
      void transfer.then((task) => task?.cancel());
    }
    stopListening = beforeLoginEnds(cancel);
    if (signal?.aborted) cancel();
    else signal?.addEventListener('abort', cancel);
  });
  return upload.finally(() => stopListening());
}

import type { ClientError, ServiceError, TransferCallbacks } from '#/platform/vendors/objectStorage';
import { TencentCosToken } from './tencentCosToken';
import { getLocalPath } from '#/utils/files/files';
import { getFileNameByPath } from '#/utils/files/mediaFiles';

/** What a failed upload gives to the one who asked for it. */
export interface UploadFailure {
  clientError?: ClientError;
  serviceError?: ServiceError;
}

export const UPLOAD_FAILED = '上傳失敗，請稍後再試';

/** The storage's codes are for the log; people read `UPLOAD_FAILED`. */
export function logUploadFailure({ clientError, serviceError }: UploadFailure) {
  const details = serviceError
    ? TencentCosToken.getCosXmlServiceErrorMessage(serviceError)
    : clientError && TencentCosToken.getCosXmlClientErrorMessage(clientError);
  if (details) console.warn(details);
}

interface UploadRequest extends Pick<TransferCallbacks, 'stateCallback'> {
  path: string;
  folder: string;
}

/** Uploads a local file under a new name and completes with its public address. */
export function uploadFile({ path, folder, stateCallback }: UploadRequest) {
  const cosPath = `${folder}/${getFileNameByPath(path)}`;
  const address = `${TencentCosToken.tokenOptions.EoURL}/${cosPath}`;
  return new Promise<string>((resolve, reject) => {
    TencentCosToken.upload({
      srcPath: getLocalPath(path),
      cosPath,
      stateCallback,
      successCallBack: () => resolve(address),
      failCallBack: (clientError, serviceError) => reject({ clientError, serviceError } satisfies UploadFailure),
    });
  });
}

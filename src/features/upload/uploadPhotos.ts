import { TencentCosToken } from './tencentCosToken';
import { logUploadFailure, UPLOAD_FAILED, uploadFile, type UploadFailure } from './uploadFile';
import { Toast } from '#/components';

export function showUploadFailure(failure: UploadFailure) {
  logUploadFailure(failure);
  // If the credentials have expired, another message has already been shown.
  if (!TencentCosToken.hasExpired()) Toast.showError(UPLOAD_FAILED);
}

/** Uploads photos while showing a loading toast. Resolves with their addresses, or an empty list if one failed. */
export async function uploadPhotos(paths: string[]) {
  try {
    return await Toast.showLoadingWhile(() => Promise.all(paths.map((path) => uploadFile({ path, folder: 'images' }))));
  } catch (failure) {
    showUploadFailure(failure as UploadFailure);
    return [];
  }
}

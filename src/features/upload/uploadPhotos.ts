import { TencentCosToken } from './tencentCosToken';
import { logUploadFailure, UPLOAD_FAILED, uploadFile, type UploadFailure } from './uploadFile';
import { Toast } from '#/components';

export function showUploadFailure(failure: UploadFailure) {
  logUploadFailure(failure);
  // With expired credentials the user has already been asked to renew them.
  if (!TencentCosToken.hasExpired()) Toast.showError(UPLOAD_FAILED);
}

/** Uploads photos under a loading toast. Returns their addresses, or an empty list when one of them failed. */
export async function uploadPhotos(paths: string[]) {
  try {
    return await Toast.showLoadingWhile(() => Promise.all(paths.map((path) => uploadFile({ path, folder: 'images' }))));
  } catch (failure) {
    showUploadFailure(failure as UploadFailure);
    return [];
  }
}

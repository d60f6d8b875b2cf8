import { TencentCosToken } from './tencentCosToken';
import { logUploadFailure, UPLOAD_FAILED, uploadFile, type UploadFailure } from './uploadFile';
import { Toast } from '#/components';

export function showUploadFailure(failure: UploadFailure) {
  logUploadFailure(failure);
  // With old credentials the uploader has asked whether to renew them, and that is message enough.
  if (TencentCosToken.hasExpired()) Toast.hideLoading();
  else Toast.showError(UPLOAD_FAILED);
}

/** Uploads photos side by side under a loading toast. Completes with their addresses, or with none when one failed. */
export async function uploadPhotos(paths: string[]) {
  Toast.showLongLoading();
  try {
    const addresses = await Promise.all(paths.map((path) => uploadFile({ path, folder: 'images' })));
    Toast.hideLoading();
    return addresses;
  } catch (failure) {
    showUploadFailure(failure as UploadFailure);
    return [];
  }
}

import { Toast } from '#/components';
import { TencentCosToken } from './tencentCosToken';
import { isCancelled, UPLOAD_FAILED, type UploadFailure, uploadFile } from './uploadFile';

/** Tells the user that an upload has failed, unless they have cancelled it. */
export function showUploadFailure(failure: UploadFailure) {
  if (isCancelled(failure)) return;
  // If the credentials have expired, another message has already been shown.
  if (!TencentCosToken.hasExpired()) Toast.showError(UPLOAD_FAILED);
}

/**
 * Uploads photos while showing a loading toast. Resolves with their addresses, or with an empty list if one failed or
 * the user has cancelled.
 */
export async function uploadPhotos(paths: string[]) {
  try {
    return await Toast.showCancelableWhile((signal) =>
      Promise.all(paths.map((path) => uploadFile({ path, folder: 'images', signal }))),
    );
  } catch (failure) {
    showUploadFailure(failure as UploadFailure);
    return [];
  }
}

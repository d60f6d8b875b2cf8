import { TencentCosToken } from './tencentCosToken';
import { uploadFile, type UploadFailure } from './uploadFile';
import { Toast } from '#/components';

function showFailure({ clientError, serviceError }: UploadFailure) {
  const details = serviceError
    ? TencentCosToken.getCosXmlServiceErrorMessage(serviceError)
    : clientError && TencentCosToken.getCosXmlClientErrorMessage(clientError);
  if (details) console.warn(details);
  // With old credentials the uploader has asked whether to renew them, and that is message enough.
  if (TencentCosToken.hasExpired()) Toast.hide();
  else Toast.showError('上傳失敗，請稍後再試');
}

/** Uploads photos side by side under a loading toast. Completes with their addresses, or with none when one failed. */
export async function uploadPhotos(paths: string[]) {
  Toast.showLongLoading();
  try {
    const addresses = await Promise.all(paths.map((path) => uploadFile({ path, folder: 'images' })));
    Toast.hide();
    return addresses;
  } catch (failure) {
    showFailure(failure as UploadFailure);
    return [];
  }
}

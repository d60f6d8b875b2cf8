import { TencentCosToken } from './tencentCosToken';
import { uploadFile, type UploadFailure } from './uploadFile';
import { Alert, Toast } from '#/components';

function showFailure({ clientError, serviceError }: UploadFailure) {
  const message = serviceError
    ? TencentCosToken.getCosXmlServiceErrorMessage(serviceError)
    : clientError && TencentCosToken.getCosXmlClientErrorMessage(clientError);
  if (message) Alert.alert('錯誤提示', message, [{ text: '取消', style: 'cancel' }]);
}

/** Uploads photos side by side under a loading toast. Completes with their addresses, or with none when one failed. */
export async function uploadPhotos(paths: string[]) {
  Toast.showLongLoading();
  try {
    const addresses = await Promise.all(paths.map((path) => uploadFile({ path, folder: 'images' })));
    Toast.hide();
    return addresses;
  } catch (failure) {
    Toast.showError('上傳失敗，請稍後再試');
    // The uploader has asked whether to renew its credentials; another alert would take that question away.
    if (!TencentCosToken.hasExpired()) showFailure(failure as UploadFailure);
    return [];
  }
}

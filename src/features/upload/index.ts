export { ImageUpload } from './ImageUpload';
export { CAMERA, PHOTO_SOURCES } from './pickPhotos';
export { TencentCosToken } from './tencentCosToken';
export { describeUploadFailure, isCancelled, UPLOAD_FAILED, type UploadFailure, uploadFile } from './uploadFile';
export { showUploadFailure } from './uploadPhotos';
export { useTencentCos } from './useTencentCos';

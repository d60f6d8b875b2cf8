export { ImageUpload } from './ImageUpload';
export { CAMERA, PHOTO_SOURCES } from './pickPhotos';
export { TencentCosToken } from './tencentCosToken';
export { type UploadFailure, uploadFile } from './uploadFile';
export { useTencentCos } from './useTencentCos';

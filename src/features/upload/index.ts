export { ImageUpload } from './ImageUpload';
export { TencentCosToken } from './tencentCosToken';
export { type UploadFailure, uploadFile } from './uploadFile';
export { useTencentCos } from './useTencentCos';

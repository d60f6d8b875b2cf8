export { CloudUploadEngine } from './CloudUploadEngine';
export type { PickedFile } from './runUploads';

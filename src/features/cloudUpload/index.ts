export { CloudUploadEngine } from './CloudUploadEngine';

export { downloadCloudFile, fetchBase64, getCloudMime, getFetchFilePath, previewFile } from './cloudFiles';

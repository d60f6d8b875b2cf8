import { measureCaches } from '#/platform/files/caches';
import { reportError } from '#/platform/reportError';

const units = ['Bytes', 'KB', 'MB', 'GB', 'TB'];

/** The size of the app's caches, such as "1.5 MB"; undefined when it cannot be read. */
export async function getCacheSize() {
  const bytes = await measureCaches().catch(reportError);
  if (!bytes) return bytes === 0 ? '0 Bytes' : undefined;
  const unit = Math.floor(Math.log2(bytes) / Math.log2(1024));
  return `${Number((bytes / 1024 ** unit).toFixed(2))} ${units[unit]}`;
}

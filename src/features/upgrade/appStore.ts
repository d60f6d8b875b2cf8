import { buildConfig } from '#/config/buildConfig';
import { device } from '#/platform/device/device';
import { openDocument } from '#/platform/files/documentViewer';
import { deleteFile, downloadFile, folders } from '#/platform/files/files';
import { openAddress } from '#/platform/connections/links';
import { getFileSize } from '#/utils/figures/counts';

/** Opens an app's page in the App Store, which only Apple's devices have. */
export async function openAPPStore(id: string) {
  if (device.os === 'ios') await openAddress(`https://apps.apple.com/app/id${id}`);
}

/** Two digits for each part after the first; a fourth part does not count, and neither does a third beside it. */
function toVersionNumber(version: string) {
  const [major = 0, minor = 0, patch = 0, ...more] = version.split('.').map(Number);
  return major * 10000 + minor * 100 + (more.length ? 0 : patch);
}

/** Asks the App Store whether it has a newer release: `code` 1 if so, 0 if not, -1 when it cannot tell. */
export async function checkUpdate(id: string, installed: string) {
  if (device.os !== 'ios') return undefined;
  try {
    // The time keeps caches from answering.
    const answer = await fetch(`${buildConfig.APP_STORE_LOOKUP}?id=${id}&country=cn&t=${Date.now()}`);
    const { results }: { results: { version: string; releaseNotes: string }[] } = await answer.json();
    const [release] = results;
    if (!release) return { code: -1, msg: '此APPID為未上架的APP或者查詢不到' };
    const isNewer = toVersionNumber(installed) < toVersionNumber(release.version);
    return isNewer ? { code: 1, msg: release.releaseNotes, version: release.version } : { code: 0, msg: '沒有新版' };
  } catch {
    return { code: -1, msg: '妳可能沒有連接網絡哦' };
  }
}

interface ApkDownload {
  apkUrl: string;
  callback?: {
    onProgress?: (received: string, total: string, percent: number) => void;
    onFailure?: (error: unknown) => void;
    /** After every download, whatever came of it. */
    onComplete?: () => void;
  };
  /** Milliseconds between two reports. */
  interval?: number;
  downloadInstall?: boolean;
}

const formatSize = (bytes: number) =>
  bytes ? (getFileSize(bytes, bytes < 1024 ? 0 : 1) ?? '').replace(/[KM]$/, '$&B') : '';

/** Downloads an Android package and hands it to the system's installer. */
export async function downloadApk({ apkUrl, callback = {}, interval = 250, downloadInstall = true }: ApkDownload) {
  const path = `${folders.cache}kestro.apk`;
  let lastReport = 0;
  const report = (received: number, total: number) => {
    if (Date.now() - lastReport < interval) return;
    lastReport = Date.now();
    callback.onProgress?.(formatSize(received), formatSize(total), Math.floor((received / total) * 100));
  };
  try {
    // What an earlier download has left must not be installed in place of this one.
    await deleteFile(path);
    await downloadFile(apkUrl, path, report);
  } catch (error) {
    callback.onFailure?.(error);
    return;
  } finally {
    callback.onComplete?.();
  }
  if (downloadInstall) await openDocument(path, 'application/vnd.android.package-archive');
}

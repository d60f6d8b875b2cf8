import { device } from '#/platform/device/device';
import { store } from '#/store/store';
import type { Offer } from './offerUpgrade';

/** Finds the first version number in a text and splits it into three numbers; undefined without one. */
function readVersion(text = '') {
  const parts = /(\d+)(?:\.(\d+))?(?:\.(\d+))?/.exec(text)?.slice(1);
  return parts?.map((part) => Number(part ?? 0));
}

/** Whether a version is newer than another one; `false` if one of the texts contains no version. */
export function isNewerVersion(version: string | undefined, than: string) {
  const next = readVersion(version);
  const current = readVersion(than);
  if (!next || !current) return false;
  const differences = next.map((part, index) => part - current[index]!);
  return (differences.find((difference) => difference !== 0) ?? 0) > 0;
}

/** Compares the installed version with the newest release known to the main service. */
export function compareVersion(): Offer {
  const { AndroidCurrentVersion, AndroidDes, IosCurrentVersion, IosDes, DownloadPage } =
    store.getState().omuReducer.appVersion || {};
  const [version, description] =
    device.os === 'ios' ? [IosCurrentVersion, IosDes] : [AndroidCurrentVersion, AndroidDes];
  return { isUpgrade: isNewerVersion(version, device.appVersion), description, downloadPage: DownloadPage, version };
}

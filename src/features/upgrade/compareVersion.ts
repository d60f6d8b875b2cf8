import { device } from '#/platform/device/device';
import { store } from '#/store/store';

/** Three numbers, wherever in the text they begin; nothing for a text without a number. */
const coerce = (version = '') => {
  const parts = /(\d+)(?:\.(\d+))?(?:\.(\d+))?/.exec(version)?.slice(1);
  return parts?.map((part) => Number(part ?? 0));
};

/** False when either text names no version. */
export function isNewerVersion(version: string | undefined, than: string) {
  const next = coerce(version);
  const current = coerce(than);
  if (!next || !current) return false;
  const difference = next.map((part, at) => part - (current[at] ?? 0)).find((part) => part !== 0);
  return difference !== undefined && difference > 0;
}

interface VersionOffer {
  isUpgrade: boolean;
  /** What is new, separated by commas. */
  description?: string;
  /** Where Android users without a store download it. */
  downloadPage?: string;
  version?: string;
}

/** Compares the installed release with the newest one that the main service knows. */
export function compareVersion(): VersionOffer {
  const { AndroidCurrentVersion, AndroidDes, IosCurrentVersion, IosDes, DownloadPage } =
    store.getState().omuReducer.appVersion || {};
  const [version, description] =
    device.os === 'ios' ? [IosCurrentVersion, IosDes] : [AndroidCurrentVersion, AndroidDes];
  return { isUpgrade: isNewerVersion(version, device.appVersion), description, downloadPage: DownloadPage, version };
}

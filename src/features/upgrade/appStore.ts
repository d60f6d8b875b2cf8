import { buildConfig } from '#/config/buildConfig';
import { device } from '#/platform/device/device';
import { canOpenAddress, openAddress } from '#/platform/connections/links';

/** Opens an app's page in the App Store; works on Apple devices only. */
export async function openAPPStore(id: string) {
  if (device.os === 'ios') await openAddress(`https://apps.apple.com/app/id${id}`);
}

/** Opens the phone's app store at the new release, or the download page on Android phones without a store. */
export async function openNewRelease(downloadPage = '') {
  if (device.os === 'ios') return openAPPStore(buildConfig.APP_STORE_ID);
  const store = `market://details?id=${device.appId}`;
  await openAddress((await canOpenAddress(store)) ? store : downloadPage);
}

/**
 * Converts a version to a comparable number, with two digits for each part after the first. A fourth part, and the
 * third beside it, are ignored.
 */
function toVersionNumber(version: string) {
  const [major = 0, minor = 0, patch = 0, ...more] = version.split('.').map(Number);
  return major * 10000 + minor * 100 + (more.length ? 0 : patch);
}

/** Checks the App Store for a newer release. `code`: 1 available, 0 none, -1 unknown. */
export async function checkUpdate(id: string, installed: string) {
  if (device.os !== 'ios') return undefined;
  try {
    // The current time in the address prevents cached answers.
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

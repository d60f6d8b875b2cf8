import { buildConfig } from '#/config/buildConfig';
import { openAddress } from '#/platform/connections/links';
import { device } from '#/platform/device/device';
import { isNewerVersion } from './compareVersion';

/** Looks for a newer release in the App Store. `code`: 1 found, 0 none, -1 unknown; undefined on Android. */
export async function checkUpdate(id: string, installed: string) {
  if (device.os !== 'ios') return undefined;
  try {
    // The changing parameter `t` prevents cached answers.
    const answer = await fetch(`https://itunes.apple.com/lookup?id=${id}&country=cn&t=${Date.now()}`);
    const { results }: { results: { version: string; releaseNotes: string }[] } = await answer.json();
    const [release] = results;
    if (!release) return { code: -1, msg: '此APPID為未上架的APP或者查詢不到' };
    const { version, releaseNotes } = release;
    return isNewerVersion(version, installed) ? { code: 1, msg: releaseNotes, version } : { code: 0, msg: '沒有新版' };
  } catch {
    return { code: -1, msg: '妳可能沒有連接網絡哦' };
  }
}

/** Opens an app's page in the App Store; works on Apple devices only. */
export async function openAPPStore(id: string) {
  if (device.os === 'ios') await openAddress(`https://apps.apple.com/app/id${id}`);
}

/** Opens the App Store on iOS. On Android, opens the release's download page or, without one, the phone's app store. */
export async function openNewRelease(downloadPage = '') {
  if (device.os === 'ios') return openAPPStore(buildConfig.APP_STORE_ID);
  await openAddress(downloadPage || `market://details?id=${device.appId}`);
}

import { buildConfig } from '#/config/buildConfig';
import { openAddress } from '#/platform/connections/links';
import { device } from '#/platform/device/device';

/** Opens an app's page in the App Store; works on Apple devices only. */
export async function openAPPStore(id: string) {
  if (device.os === 'ios') await openAddress(`https://apps.apple.com/app/id${id}`);
}

/** Opens the App Store on iOS. On Android, opens the release's download page or, without one, the phone's app store. */
export async function openNewRelease(downloadPage = '') {
  if (device.os === 'ios') return openAPPStore(buildConfig.APP_STORE_ID);
  await openAddress(downloadPage || `market://details?id=${device.appId}`);
}

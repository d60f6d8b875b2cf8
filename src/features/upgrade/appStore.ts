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

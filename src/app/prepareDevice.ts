import { buildConfig } from '#/config/buildConfig';
import { device } from '#/platform/device';
import { ignoreError, ignoreErrors } from '#/platform/ignoreError';
import { lockPortrait } from '#/platform/orientation';
import { checkPermission, requestPermission } from '#/platform/permissions';
import { push } from '#/platform/push';
import { wechat } from '#/platform/wechat';
import { onKeepAlwaysBright } from '#/utils/screen';

const onSetIosBadge = () => push.setBadge(0);

async function requestAndroidPermission() {
  if (device.os === 'android') await requestPermission('notifications').catch(ignoreError);
}

async function requestNotificationPermission() {
  try {
    const status = await checkPermission('notifications');
    if (status === 'denied' || status === 'blocked') await requestPermission('notifications');
  } catch {
    await requestAndroidPermission();
  }
}

/** The device's part of the start; the payment kits wait until the user has answered the system's question. */
export async function prepareDevice() {
  // What a device cannot do must not keep it from the rest.
  await ignoreErrors([lockPortrait(), onKeepAlwaysBright(true), onSetIosBadge()]);
  await requestNotificationPermission();
  await wechat.registerApp(buildConfig.WX_PAY_APPID, buildConfig.WX_UNIVERSAL_LINK);
}

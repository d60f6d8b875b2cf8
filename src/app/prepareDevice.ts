import { buildConfig } from '#/config/buildConfig';
import { push } from '#/platform/connections/push';
import { device } from '#/platform/device/device';
import { lockPortrait } from '#/platform/device/orientation';
import { checkPermission, requestPermission } from '#/platform/device/permissions';
import { reportError, settleAll } from '#/platform/reportError';
import { wechat } from '#/platform/vendors/wechat';
import { onKeepAlwaysBright } from '#/utils/app/screen';

const onSetIosBadge = () => push.setBadge(0);

async function requestAndroidPermission() {
  if (device.os === 'android') await requestPermission('notifications').catch(reportError);
}

async function requestNotificationPermission() {
  try {
    const status = await checkPermission('notifications');
    // Android also calls it blocked when the user has only closed the dialog, and then asks again.
    if (status === 'denied' || status === 'blocked') await requestPermission('notifications');
  } catch {
    // On Android, asks without the check, which may be what has failed.
    await requestAndroidPermission();
  }
}

export async function prepareDevice() {
  // A step that fails on this device must not prevent the others.
  await settleAll([lockPortrait(), onKeepAlwaysBright(true), onSetIosBadge()]);
  await requestNotificationPermission();
  // Early, as the SDK does not report when it is ready; each use of WeChat registers again.
  await wechat.registerApp(buildConfig.WX_PAY_APPID, buildConfig.WX_UNIVERSAL_LINK);
}

import { openAppSettings } from '#/platform/connections/links';
import {
  checkPermission,
  type Permission,
  type PermissionStatus,
  requestPermission,
} from '#/platform/device/permissions';
import { killApp } from '#/platform/lifecycle/killApp';
import { reportError } from '#/platform/reportError';
import { notices } from '../notices';
import { isIPhone } from './screen';

/** Permissions that do not exist on the device count as granted; only notifications are then off. */
const isAllowed = (status: PermissionStatus) => status === 'granted' || status === 'unavailable';

/** Whether the app has all of these permissions, without asking for them. */
async function checkRequestTable(...permissions: Permission[]) {
  try {
    const results = await Promise.all(permissions.map(checkPermission));
    return results.every(isAllowed);
  } catch (error) {
    reportError(error);
    return false;
  }
}

export const checkCamera = () =>
  isIPhone() ? checkRequestTable('camera') : checkRequestTable('camera', 'readExternalStorage');

export async function requestCamera() {
  const cameraStatus = await requestPermission('camera');
  return { cameraStatus, readExternalStorage: isIPhone() ? null : await requestPermission('readExternalStorage') };
}

export const checkLibrary = () =>
  isIPhone() ? checkRequestTable('photoLibrary', 'addToPhotoLibrary') : checkRequestTable('readExternalStorage');

export async function requestLibrary() {
  if (!isIPhone()) return requestPermission('readExternalStorage');
  return { status1: await requestPermission('photoLibrary'), status2: await requestPermission('addToPhotoLibrary') };
}

export async function requestMicrophonePermission() {
  try {
    // The answer to a request is "unavailable" only in a browser without a microphone, which cannot record.
    return (await checkRequestTable('recordAudio')) || (await requestPermission('recordAudio')) === 'granted';
  } catch (error) {
    reportError(error);
    return false;
  }
}

export const onCheckNotificationEnabled = async () => (await checkPermission('notifications')) === 'granted';

/** Offers a user who has denied a permission to open the phone's settings. */
export function offerSettings(device: '相機' | '麥克風') {
  notices.alert('系統提示', `${device}權限已被妳拒絕，請去設置打開`, [
    { text: '取消', style: 'cancel' },
    { text: '去設置', onPress: openAppSettings },
  ]);
}

/** Offers the phone's settings, which may deny the app its network. Apps cannot close themselves on iOS. */
export const onNetWorkErrorTipsToSetting = () =>
  notices.alert('網絡錯誤', '請檢查網絡或去設置中心開啟網絡權限', [
    isIPhone() ? { text: '取消', style: 'cancel' } : { text: '關閉應用', style: 'cancel', onPress: killApp.exit },
    { text: '前往設置', onPress: openAppSettings },
  ]);

/** Asks for the camera if necessary. Calls the callback if it is allowed, otherwise offers the phone's settings. */
export async function toRequestCameraPermissions({ callback }: { callback: () => void }) {
  if ((await checkCamera()) || isAllowed((await requestCamera()).cameraStatus)) return callback();
  offerSettings('相機');
}

import { buildConfig } from '#/config/buildConfig';
import { device } from '#/platform/device/device';
import { emptyCache, getCacheSizes } from '#/platform/files/files';
import { ignoreError } from '#/platform/ignoreError';
import { openAppSettings } from '#/platform/connections/links';
import {
  checkPermission,
  type Permission,
  type PermissionStatus,
  requestPermission,
} from '#/platform/device/permissions';
import { PermissionsModule } from '#/platform/device/permissionsModule';
import { notices } from '../notices';
import { isIPhone } from './screen';

export const isIPad = device.isPad;

/** Whether test entries appear on screens; set by the build. */
export const { isContains } = buildConfig;

/** Permissions that do not exist on the device count as granted. */
const isAllowed = (status: PermissionStatus) => status === 'granted' || status === 'unavailable';

async function checkRequestTable(...permissions: Permission[]) {
  try {
    const results = await Promise.all(permissions.map(checkPermission));
    return results.every(isAllowed);
  } catch (error) {
    ignoreError(error);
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
  const status1 = await requestPermission('photoLibrary');
  return { status1, status2: await requestPermission('addToPhotoLibrary') };
}

export async function requestMicrophonePermission() {
  try {
    return (await checkRequestTable('recordAudio')) || (await requestPermission('recordAudio')) === 'granted';
  } catch (error) {
    ignoreError(error);
    return false;
  }
}

/** Offers a user who has denied a permission to open the phone's settings. */
export function offerSettings(device: '相機' | '麥克風') {
  notices.alert('系統提示', `${device}權限已被妳拒絕，請去設置打開`, [
    { text: '取消', style: 'cancel' },
    { text: '去設置', onPress: openAppSettings },
  ]);
}

/** Calls the callback if the camera permission is granted. */
export async function toRequestCameraPermissions({ callback }: { callback: () => void }) {
  if ((await checkCamera()) || isAllowed((await requestCamera()).cameraStatus)) return callback();
  offerSettings('相機');
}

/** Asks for the network permission on phones that have one. */
export function checkNetwork() {
  PermissionsModule?.networkPermission().catch(ignoreError);
}

const units = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

export function formatBytes(bytes: number) {
  if (!bytes) return '0 Bytes';
  const unit = Math.floor(Math.log(bytes) / Math.log(1024));
  return `${Number((bytes / 1024 ** unit).toFixed(2))} ${units[unit]}`;
}

/** The size of the cache folder as text; undefined when it cannot be read. */
export async function getCacheSize() {
  const sizes = await getCacheSizes().catch(ignoreError);
  return sizes && formatBytes(sizes.reduce((sum, size) => sum + size, 0));
}

export const clearCache = () => emptyCache().catch(ignoreError);

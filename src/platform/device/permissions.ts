import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio';
import { Camera } from 'expo-camera';
import * as MediaLibrary from 'expo-media-library';
import * as Notifications from 'expo-notifications';
import { type Permission as AndroidPermission, PermissionsAndroid, Platform } from 'react-native';

export type Permission =
  | 'camera'
  | 'photoLibrary'
  | 'addToPhotoLibrary'
  | 'readExternalStorage'
  | 'writeExternalStorage'
  | 'recordAudio'
  | 'notifications';

/**
 * denied: the app may ask; blocked: denied permanently; unavailable: the device does not have this permission; limited:
 * access to some of the photos.
 */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'unavailable' | 'limited';

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: 'all' | 'limited' | 'none';
}

type Access = Partial<Record<Permission, { check: () => Promise<Answer>; request: () => Promise<Answer> }>>;

const both: Access = {
  camera: { check: Camera.getCameraPermissionsAsync, request: Camera.requestCameraPermissionsAsync },
  recordAudio: { check: getRecordingPermissionsAsync, request: requestRecordingPermissionsAsync },
  notifications: { check: Notifications.getPermissionsAsync, request: Notifications.requestPermissionsAsync },
};

const iosOnly: Access = {
  // Called through functions, so that the library only loads when it is needed, and not at the app's start.
  photoLibrary: {
    check: () => MediaLibrary.getPermissionsAsync(),
    request: () => MediaLibrary.requestPermissionsAsync(),
  },
  addToPhotoLibrary: {
    check: () => MediaLibrary.getPermissionsAsync(true),
    request: () => MediaLibrary.requestPermissionsAsync(true),
  },
};

const androidAccess = (permission: AndroidPermission) => ({
  // Only a request tells whether the app may ask again.
  check: async () => ({ granted: await PermissionsAndroid.check(permission), canAskAgain: true }),
  async request() {
    const answer = await PermissionsAndroid.request(permission);
    return { granted: answer === 'granted', canAskAgain: answer !== 'never_ask_again' };
  },
});

const { READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;

const androidOnly: Access = {
  // From Android 11 on, pickers and the app's own files work without these storage permissions. Android 13 denies them.
  ...(Number(Platform.Version) < 30 && {
    readExternalStorage: androidAccess(READ_EXTERNAL_STORAGE),
    writeExternalStorage: androidAccess(WRITE_EXTERNAL_STORAGE),
  }),
};

const access: Access = { ...both, ...(Platform.OS === 'ios' ? iosOnly : androidOnly) };

async function ask(permission: Permission, step: 'check' | 'request'): Promise<PermissionStatus> {
  const answer = await access[permission]?.[step]();
  if (!answer) return 'unavailable';
  if (answer.accessPrivileges === 'limited') return 'limited';
  if (answer.granted) return 'granted';
  return answer.canAskAgain ? 'denied' : 'blocked';
}

export const checkPermission = (permission: Permission) => ask(permission, 'check');

/** Asks the user for a permission, unless it was already granted or blocked. */
export const requestPermission = (permission: Permission) => ask(permission, 'request');

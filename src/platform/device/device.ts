import { applicationId, getAndroidId, getIosIdForVendorAsync, nativeApplicationVersion } from 'expo-application';
import { deviceType, DeviceType, modelName, osName, osVersion } from 'expo-device';
import { Platform } from 'react-native';

export interface Device {
  os: 'ios' | 'android';
  osName: string;
  osVersion: string;
  model: string;
  appVersion: string;
  /** The app's bundle id, by which stores identify it. */
  appId: string;
  isPad: boolean;
}

const os = Platform.OS === 'ios' ? 'ios' : 'android';

export const device: Device = {
  os,
  osName: osName ?? os,
  osVersion: osVersion ?? '',
  model: modelName ?? '',
  appVersion: nativeApplicationVersion ?? '',
  appId: applicationId ?? '',
  isPad: os === 'ios' && (deviceType === DeviceType.TABLET || !!modelName?.includes('iPad')),
};

export async function getUniqueId(): Promise<string> {
  return os === 'ios' ? ((await getIosIdForVendorAsync()) ?? '') : getAndroidId();
}

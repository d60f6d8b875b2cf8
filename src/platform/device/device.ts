import { applicationId, getAndroidId, getIosIdForVendorAsync, nativeApplicationVersion } from 'expo-application';
import { deviceType, DeviceType, modelName, osName, osVersion } from 'expo-device';
import { Dimensions, Platform } from 'react-native';

export interface Device {
  os: 'ios' | 'android';
  osName: string;
  osVersion: string;
  model: string;
  appVersion: string;
  /** The app's bundle id, by which stores identify it. */
  appId: string;
  isPad: boolean;
  /** Whether the device is an iPhone with a notch or a Dynamic Island. */
  hasNotch: boolean;
}

const os = Platform.OS === 'ios' ? 'ios' : 'android';
const isPad = os === 'ios' && (deviceType === DeviceType.TABLET || !!modelName?.includes('iPad'));
const { width, height } = Dimensions.get('screen');

export const device: Device = {
  os,
  osName: osName ?? os,
  osVersion: osVersion ?? '',
  model: modelName ?? '',
  appVersion: nativeApplicationVersion ?? '',
  appId: applicationId ?? '',
  isPad,
  hasNotch: os === 'ios' && !isPad && Math.max(width, height) >= 812,
};

export async function getUniqueId(): Promise<string> {
  return os === 'ios' ? ((await getIosIdForVendorAsync()) ?? '') : getAndroidId();
}

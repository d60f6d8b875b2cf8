import { Linking } from 'react-native';
import { followsRestart } from '../lifecycle/restart';
import { isSafeAddress } from './addressChecks';

/** Opens an address in the browser, the store or the app to which it belongs. */
export async function openAddress(address: string) {
  if (!isSafeAddress(address)) throw new Error('address refused');
  await Linking.openURL(address);
}

export const canOpenAddress = async (address: string) => isSafeAddress(address) && Linking.canOpenURL(address);

/** Opens this app's page in the system settings. */
export const openAppSettings = () => Linking.openSettings();

/**
 * The link that started the app; null after a restart by the app itself, when the system still reports the old link.
 */
export const getStartLink = async () => ((await followsRestart()) ? null : Linking.getInitialURL());

export function onLink(listener: (address: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

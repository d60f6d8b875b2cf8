import { Linking } from 'react-native';
import { followsRestart, storeOpening, takeStored } from '../lifecycle/restart';
import { isSafeAddress } from './addressChecks';

/** Opens an address in the browser, the store or the app to which it belongs. Phones refuse blanks around it. */
export async function openAddress(address: string) {
  if (!isSafeAddress(address)) throw new Error('address refused');
  await Linking.openURL(address.trim());
}

export const canOpenAddress = async (address: string) => isSafeAddress(address) && Linking.canOpenURL(address);

/** Opens this app's page in the system settings. */
export const openAppSettings = () => Linking.openSettings();

/** A storage key, which stays the same: an update may restart the app before the link has been opened. */
const OPENING_LINK = 'leftLink';

/**
 * The link that started the app, if any. After a restart by the app itself the system still reports the old link, so
 * only one that had arrived right before the restart counts.
 */
export const getStartLink = async () =>
  (await followsRestart()) ? ((await takeStored(OPENING_LINK)) ?? null) : Linking.getInitialURL();

export function onLink(listener: (address: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    storeOpening(OPENING_LINK, url);
    listener(url);
  });
  return () => subscription.remove();
}

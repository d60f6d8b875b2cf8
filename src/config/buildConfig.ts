import { Platform } from 'react-native';
import environment from './environment';

const { addresses, sockets, settings, optional } = environment;

/** Address of the services: in a browser the server that sent the page, on phones the one set in the build. */
export const servicesOrigin =
  Platform.OS === 'web' ? window.location.origin : (process.env.EXPO_PUBLIC_SERVICES_ORIGIN ?? '');

const toFullAddress = (address: string) => (address.includes('://') ? address : servicesOrigin + address);

const fullAddresses = Object.fromEntries(
  Object.entries(addresses).map(([key, address]) => [key, toFullAddress(address)]),
) as typeof addresses;

/** The deployment's addresses and keys, and the width of the design. */
export const buildConfig = {
  /** In px; the sizes of style sheets are taken from drafts of this width. */
  designWidth: 750,
  ...fullAddresses,
  MQTT_RUL: toFullAddress(sockets.MQTT_RUL).replace(/^http/, 'ws'),
  ...settings,
  ...optional,
};

import { Platform } from 'react-native';
import environment from './environment';

const { addresses, sockets, settings, optional } = environment;

/** Address of the services: in a browser the server that sent the page, on phones the one set in the build. */
export const servicesOrigin =
  Platform.OS === 'web' ? window.location.origin : (process.env.EXPO_PUBLIC_SERVICES_ORIGIN ?? '');

const resolve = (address: string) => (address.includes('://') ? address : servicesOrigin + address);

const resolved = Object.fromEntries(
  Object.entries(addresses).map(([key, address]) => [key, resolve(address)]),
) as typeof addresses;

/** The deployment's addresses and keys. */
export const buildConfig = {
  /** Width in px of the design drafts, from which all sizes are taken. */
  designWidth: 750,
  ...resolved,
  MQTT_RUL: resolve(sockets.MQTT_RUL).replace(/^http/, 'ws'),
  ...settings,
  ...optional,
};

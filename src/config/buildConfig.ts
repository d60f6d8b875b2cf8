import { Platform } from 'react-native';
import environment from './environment.json';

const { addresses, sockets, settings } = environment;

// A page finds the services on the server it came from, a phone on the one its build was made for.
export const servicesOrigin =
  Platform.OS === 'web' ? window.location.origin : (process.env.EXPO_PUBLIC_SERVICES_ORIGIN ?? '');

const resolve = (address: string) => (address.includes('://') ? address : servicesOrigin + address);

const resolveAll = <Key extends string>(values: Record<Key, string>) =>
  Object.fromEntries(Object.entries<string>(values).map(([key, value]) => [key, resolve(value)])) as typeof values;

/** The deployment's addresses and keys. */
export const buildConfig = {
  /** Width of the design that all sizes are given in. */
  designWidth: 750,
  ...resolveAll(addresses),
  MQTT_RUL: resolve(sockets.MQTT_RUL).replace(/^http/, 'ws'),
  ...settings,
};

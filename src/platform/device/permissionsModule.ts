import { NativeModules } from 'react-native';

/** Asks the user for the network, as phones sold in mainland China do. Only builds that hold the module can. */
export const PermissionsModule: { networkPermission(): Promise<unknown> } | undefined = NativeModules.PermissionsModule;

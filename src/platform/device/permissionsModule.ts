import { NativeModules } from 'react-native';

/** Native module that asks for network access on phones sold in mainland China; undefined in builds without it. */
export const PermissionsModule: { networkPermission(): Promise<unknown> } | undefined = NativeModules.PermissionsModule;

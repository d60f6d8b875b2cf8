import { type NetInfoStateType, useNetInfo } from '@react-native-community/netinfo';

/** "unknown" until the device has reported its connection. */
export type NetworkType = `${NetInfoStateType}`;

export const useNetworkType = (): NetworkType => useNetInfo().type;

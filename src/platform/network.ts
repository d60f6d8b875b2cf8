import NetInfo, { type NetInfoStateType, useNetInfo } from '@react-native-community/netinfo';

/** "unknown" until the device has reported its connection. */
export type NetworkType = `${NetInfoStateType}`;

let current: NetworkType = 'unknown';
NetInfo.addEventListener((state) => {
  current = state.type;
});

export const getNetworkType = () => current;

export const useNetworkType = (): NetworkType => useNetInfo().type;

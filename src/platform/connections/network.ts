import { configure, type NetInfoStateType, useNetInfo } from '@react-native-community/netinfo';

// Only the type of the connection counts. iPhones would also ask Google every few seconds whether it leads anywhere,
// and in mainland China get no answer.
configure({ reachabilityShouldRun: () => false });

/** "unknown" until the device has reported its connection. */
export type NetworkType = `${NetInfoStateType}`;

export const useNetworkType = (): NetworkType => useNetInfo().type;

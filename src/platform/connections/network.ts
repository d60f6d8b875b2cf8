import { configure, type NetInfoStateType, useNetInfo } from '@react-native-community/netinfo';

// The reachability check is off, as only the type of connection matters. On iPhones it would contact Google every few
// seconds, without an answer in mainland China.
configure({ reachabilityShouldRun: () => false });

/** Type of the connection as a plain text, not the library's enum; "unknown" until the device has reported it. */
export type NetworkType = `${NetInfoStateType}`;

export const useNetworkType = (): NetworkType => useNetInfo().type;

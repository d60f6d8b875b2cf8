import { getBatteryLevelAsync } from 'expo-battery';

/** The battery level from 0 to 1. */
export const getBatteryLevel = () => getBatteryLevelAsync();

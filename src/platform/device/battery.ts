import { getBatteryLevelAsync } from 'expo-battery';

/** From 0 to 1. */
export const getBatteryLevel = () => getBatteryLevelAsync();

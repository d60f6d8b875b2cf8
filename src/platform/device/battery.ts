import { getBatteryLevelAsync } from 'expo-battery';

/** The battery level from 0 to 1. Phones report -1 when they do not know it, which counts as fully charged. */
export async function getBatteryLevel() {
  const level = await getBatteryLevelAsync();
  return level < 0 ? 1 : level;
}

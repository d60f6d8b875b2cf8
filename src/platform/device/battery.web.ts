type BatteryNavigator = Navigator & { getBattery?: () => Promise<{ level: number }> };

/** A computer without a battery counts as full. */
export const getBatteryLevel = async () => (await (navigator as BatteryNavigator).getBattery?.())?.level ?? 1;

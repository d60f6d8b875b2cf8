type BatteryNavigator = Navigator & { getBattery?: () => Promise<{ level: number }> };

/** The battery level; a computer without a battery counts as fully charged. */
export const getBatteryLevel = async () => (await (navigator as BatteryNavigator).getBattery?.())?.level ?? 1;

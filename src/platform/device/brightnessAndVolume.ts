import { getBrightnessAsync, setBrightnessAsync } from 'expo-brightness';
import { getVolume, setVolume } from 'react-native-volume-manager';

/** The device's brightness or volume, from 0 to 1. */
export interface Level {
  get(): Promise<number>;
  set(level: number): Promise<void>;
}

export const brightness: Level = {
  // Android throws when brightness is automatic and was never adjusted by the user.
  get: () => getBrightnessAsync().catch(() => 0.5),
  set: setBrightnessAsync,
};

export const volume: Level = {
  get: async () => (await getVolume()).volume,
  set: (level) => setVolume(level, { showUI: false }),
};

import { getBrightnessAsync, setBrightnessAsync } from 'expo-brightness';
import { getVolume, setVolume } from 'react-native-volume-manager';

/** A setting of the device, from 0 to 1. */
export interface Level {
  get(): Promise<number>;
  set(level: number): Promise<void>;
}

export const brightness: Level = {
  // Android fails where it chooses the brightness by itself and the user has never adjusted it.
  get: () => getBrightnessAsync().catch(() => 0.5),
  set: setBrightnessAsync,
};

export const volume: Level = {
  get: async () => (await getVolume()).volume,
  set: (level) => setVolume(level, { showUI: false }),
};

import { setAudioModeAsync } from 'expo-audio';
import { getBrightnessAsync, setBrightnessAsync } from 'expo-brightness';
import { Platform } from 'react-native';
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

let hasLoaded = Platform.OS !== 'ios';

export const volume: Level = {
  async get() {
    const { volume: level } = await getVolume();
    // When the volume package loads, it lets the silent switch of iPhones mute the playing video.
    if (!hasLoaded) await setAudioModeAsync({ playsInSilentMode: true });
    hasLoaded = true;
    return level;
  },
  set: (level) => setVolume(level, { showUI: false }),
};

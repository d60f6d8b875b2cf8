import { setAudioModeAsync } from 'expo-audio';
import { getBrightnessAsync, restoreSystemBrightnessAsync, setBrightnessAsync } from 'expo-brightness';
import { Platform } from 'react-native';
import { getVolume, setVolume } from 'react-native-volume-manager';

/** The device's brightness or volume, from 0 to 1. */
export interface Level {
  get(): Promise<number>;
  set(level: number): Promise<void>;
}

const MEDIUM = 0.5;

// Android throws when brightness is automatic and was never adjusted by the user. The package assumes a maximum of
// 255, which some phones exceed.
async function getBrightness() {
  const level = await getBrightnessAsync().catch(() => MEDIUM);
  return level > 1 ? MEDIUM : level;
}

/** The brightness before the app changed it; changes wait until it is known. */
let original: Promise<number> | undefined;

export const brightness = {
  get: getBrightness,
  async set(level: number) {
    original ??= getBrightness();
    await original;
    await setBrightnessAsync(level);
  },
  /** Reverts the app's changes, which iPhones would keep outside of the app too. */
  async restore() {
    if (!original) return;
    const before = original;
    original = undefined;
    const level = await before;
    await (Platform.OS === 'android' ? restoreSystemBrightnessAsync() : setBrightnessAsync(level));
  },
};

/** On iPhones, the volume package's first use lets the silent switch mute the playing video, which has to be undone. */
let mustUnmute = Platform.OS === 'ios';

export const volume: Level = {
  async get() {
    const { volume: level } = await getVolume();
    if (mustUnmute) await setAudioModeAsync({ playsInSilentMode: true });
    mustUnmute = false;
    return level;
  },
  set: (level) => setVolume(level, { showUI: false }),
};

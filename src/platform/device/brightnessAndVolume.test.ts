import { Platform } from 'react-native';
import { phone } from '../../../phones/audio';
import { brightness, volume } from './brightnessAndVolume';

jest.mock('react-native-volume-manager', () => {
  const audio = jest.requireActual<{ phone: typeof phone }>('../../../phones/audio');
  // iPhones create the package's module at its first use.
  audio.phone.mode = { playsInSilentMode: false };
  return { getVolume: async () => ({ volume: 0.4 }) };
});

/** The brightness of the phone and, on Android, the one that the app has set for its own window. */
const mockScreen: { phone?: number; ofWindow?: number } = {};

jest.mock('expo-brightness', () => {
  const { Platform: system } = jest.requireActual<{ Platform: typeof Platform }>('react-native');
  return {
    async getBrightnessAsync() {
      const level = mockScreen.ofWindow ?? mockScreen.phone;
      if (level === undefined) throw new Error('screen_auto_brightness_adj');
      return level;
    },
    async setBrightnessAsync(level: number) {
      mockScreen[system.OS === 'ios' ? 'phone' : 'ofWindow'] = level;
    },
    async restoreSystemBrightnessAsync() {
      if (system.OS === 'android') mockScreen.ofWindow = undefined;
    },
  };
});

test('an automatic brightness that was never adjusted counts as medium, as does one on an unknown scale', async () => {
  expect(await brightness.get()).toBe(0.5);
  mockScreen.phone = 1000 / 255;
  expect(await brightness.get()).toBe(0.5);
});

test.each(['ios', 'android'] as const)('%s has its own brightness back after a film', async (system) => {
  const os = jest.replaceProperty(Platform, 'OS', system);
  mockScreen.phone = 0.8;
  await Promise.all([brightness.set(0.3), brightness.set(0.2), brightness.restore()]);
  expect(mockScreen).toEqual({ phone: 0.8 });
  // Later the user has changed it in the system's settings.
  mockScreen.phone = 0.6;
  await brightness.restore();
  expect(mockScreen).toEqual({ phone: 0.6 });
  os.restore();
});

test('reading the volume does not mute the film of a silenced iPhone', async () => {
  expect(await volume.get()).toBe(0.4);
  expect(phone.mode.playsInSilentMode).toBe(true);
});

import { phone } from '../../../phones/audio';
import { brightness, volume } from './brightnessAndVolume';

jest.mock('react-native-volume-manager', () => {
  const audio = jest.requireActual<{ phone: typeof phone }>('../../../phones/audio');
  // iPhones create the package's module at its first use.
  audio.phone.mode = { playsInSilentMode: false };
  return { getVolume: async () => ({ volume: 0.4 }) };
});

jest.mock('expo-brightness', () => ({
  getBrightnessAsync: () => Promise.reject(new Error('screen_auto_brightness_adj')),
}));

test('an automatic brightness that was never adjusted counts as medium', async () => {
  expect(await brightness.get()).toBe(0.5);
});

test('a change of the volume does not mute the film of a silenced iPhone', async () => {
  expect(await volume.get()).toBe(0.4);
  expect(phone.mode.playsInSilentMode).toBe(true);
});

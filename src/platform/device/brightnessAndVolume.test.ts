import { phone } from '../../../phones/audio';
import { volume } from './brightnessAndVolume';

jest.mock('react-native-volume-manager', () => {
  const audio = jest.requireActual<{ phone: typeof phone }>('../../../phones/audio');
  // iPhones create the package's module at its first use.
  audio.phone.mode = { playsInSilentMode: false };
  return { getVolume: async () => ({ volume: 0.4 }) };
});

test('a change of the volume does not mute the film of a silenced iPhone', async () => {
  expect(await volume.get()).toBe(0.4);
  expect(phone.mode.playsInSilentMode).toBe(true);
});

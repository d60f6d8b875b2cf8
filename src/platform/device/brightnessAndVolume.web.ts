import { applySettings, videoSettings } from '../media/browserVideo';
import type { Level } from './brightnessAndVolume';

const level = (name: keyof typeof videoSettings): Level => ({
  get: async () => videoSettings[name],
  async set(value) {
    videoSettings[name] = value;
    document.querySelectorAll('video').forEach(applySettings);
  },
});

export const brightness = level('brightness');
export const volume = level('volume');

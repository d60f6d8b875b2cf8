import { applySettings, videoSettings } from '../media/browserVideo.web';
import type { Level } from './brightnessAndVolume';

const level = (name: keyof typeof videoSettings): Level => ({
  get: async () => videoSettings[name],
  async set(value) {
    videoSettings[name] = value;
    document.querySelectorAll('video').forEach(applySettings);
  },
});

const shade = level('brightness');

export const brightness = { ...shade, restore: () => shade.set(1) };
export const volume = level('volume');

import { applySettings, videoSettings } from '../media/browserVideo.web';
import type { Level } from './brightnessAndVolume';

const levelOf = (name: keyof typeof videoSettings): Level => ({
  get: async () => videoSettings[name],
  async set(value) {
    videoSettings[name] = value;
    document.querySelectorAll('video').forEach(applySettings);
  },
});

const videoBrightness = levelOf('brightness');

export const brightness = { ...videoBrightness, restore: () => videoBrightness.set(1) };
export const volume = levelOf('volume');

import { applyLevels, pageLevels } from '../media/browserVideo';
import type { Level } from './levels';

const level = (name: keyof typeof pageLevels): Level => ({
  get: async () => pageLevels[name],
  async set(value) {
    pageLevels[name] = value;
    document.querySelectorAll('video').forEach(applyLevels);
  },
});

export const brightness = level('brightness');
export const volume = level('volume');

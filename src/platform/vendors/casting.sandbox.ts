import { sandboxAddress } from '../connections/sandboxAddress';
import { reportError } from '../reportError';
import type { BrowseListener, Casting, Receiver } from './casting';

const listeners = new Set<BrowseListener>();
let found: Receiver[] = [];
let playing: Receiver | undefined;

/** Never rejects: like the SDK, it reports no failures, and an unreachable receiver simply does not respond. */
const ask = (command: string, body?: object) =>
  fetch(`${sandboxAddress}/outside/casting/${command}`, body && { method: 'POST', body: JSON.stringify(body) })
    .then((response) => response.json() as Promise<{ list?: Receiver[] } | null>)
    .catch(reportError);

export const Lebo: Casting = {
  async startBrowse() {
    found = (await ask('receivers'))?.list ?? [];
    listeners.forEach((listener) => listener({ list: found }));
  },

  startPlayMedia(index, address, type, start, options) {
    playing = found[index];
    if (playing) ask('play', { ...options, name: playing.name, address, type, start });
  },

  stopPlay() {
    if (playing) ask('stop', playing);
    playing = undefined;
  },
};

export const LeboEvent = {
  addListener(_name: 'onBrowseSuccess', listener: BrowseListener) {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  },
};

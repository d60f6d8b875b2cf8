import { sandboxAddress } from '../connections/sandboxAddress';
import { reportError } from '../reportError';
import type { BrowseListener, Casting, Receiver } from './casting';

const listeners = new Set<BrowseListener>();
let found: Receiver[] = [];
let playing: Receiver | undefined;

/** Never rejects, as the SDK reports no failures either. */
const ask = (command: string, body?: object) =>
  fetch(`${sandboxAddress}/outside/casting/${command}`, body && { method: 'POST', body: JSON.stringify(body) })
    .then((response) => response.json() as Promise<{ list?: Receiver[] } | null>)
    .catch(reportError);

export const Lebo: Casting = {
  async startBrowse() {
    found = (await ask('receivers'))?.list ?? [];
    listeners.forEach((listener) => listener({ list: found }));
  },

  startPlayMedia(index, address, _type, start) {
    playing = found[index];
    if (playing) ask('play', { name: playing.name, address, start });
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

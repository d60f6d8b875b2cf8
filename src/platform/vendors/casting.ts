import { requireNativeModule } from 'expo';
import { toHttps } from '../connections/toHttps';
import { reportError } from '../reportError';

export interface Receiver {
  name: string;
}

/** `list` contains all receivers that can be reached now, and is empty when there are none. */
export type BrowseListener = (event: { list?: Receiver[] }) => void;

export interface Casting {
  startBrowse(): void;
  /** `index` is the receiver's position in the last reported list, `start` is in seconds. */
  startPlayMedia(index: number, address: string | undefined, type: 'VIDEO', start: number, options: object): void;
  stopPlay(): void;
}

interface Television extends Receiver {
  id: string;
}

/** Our own module (modules/casting) for Google Cast. */
interface NativeCasting {
  addListener(event: 'onFound', listener: (event: { list: Television[] }) => void): void;
  search(): Promise<void>;
  endSearch(): Promise<void>;
  play(television: string, address: string, type: string, start: number): Promise<void>;
  stop(): Promise<void>;
}

/** Milliseconds after which the list of televisions is shown as empty. Those found later still appear in it. */
const SEARCH_TIME = 5000;

const casting = requireNativeModule<NativeCasting>('Casting');
const listeners = new Set<BrowseListener>();
let found: Television[] = [];
/** The ids of all televisions since the start, in the order in which they were found. */
const known = new Set<string>();
let searchTimer: ReturnType<typeof setTimeout> | undefined;

const tell = () => listeners.forEach((listener) => listener({ list: found }));

casting.addListener('onFound', ({ list }) => {
  list.forEach(({ id }) => known.add(id));
  // The screen knows the chosen television by its place, so all keep their order when found anew after a pause.
  const order = [...known];
  found = [...list].sort((one, other) => order.indexOf(one.id) - order.indexOf(other.id));
  if (found.length || !searchTimer) tell();
});

export const Lebo: Casting = {
  startBrowse() {
    clearTimeout(searchTimer);
    searchTimer = setTimeout(() => {
      searchTimer = undefined;
      tell();
    }, SEARCH_TIME);
    casting.search().catch(reportError);
  },
  startPlayMedia(index, address, _type, start) {
    const television = found[index];
    if (!television || !address) return;
    const type = address.includes('.m3u8') ? 'application/x-mpegURL' : 'video/mp4';
    casting.play(television.id, toHttps(address), type, start).catch(reportError);
  },
  stopPlay: () => void casting.stop().catch(reportError),
};

export const LeboEvent = {
  addListener(_name: 'onBrowseSuccess', listener: BrowseListener) {
    listeners.add(listener);
    return {
      remove() {
        listeners.delete(listener);
        // Only the screen that searches listens, so the search ends with it.
        casting.endSearch().catch(reportError);
      },
    };
  },
};

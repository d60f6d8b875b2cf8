export interface Receiver {
  name: string;
}

/** `list` contains all receivers found so far, and is empty when there are none. */
export type BrowseListener = (event: { list?: Receiver[] }) => void;

interface Casting {
  startBrowse(): void;
  /** `index` is the receiver's position in the last reported list, `start` is in seconds. */
  startPlayMedia(index: number, address: string | undefined, type: 'VIDEO', start: number, options: object): void;
  stopPlay(): void;
}

const listeners = new Set<BrowseListener>();

export const Lebo: Casting = {
  startBrowse: () => listeners.forEach((listener) => listener({ list: [] })),
  startPlayMedia() {},
  stopPlay() {},
};

export const LeboEvent = {
  addListener(_name: 'onBrowseSuccess', listener: BrowseListener) {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  },
};

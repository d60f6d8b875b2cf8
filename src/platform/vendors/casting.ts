export interface Receiver {
  name: string;
}

/** `list` is all that is known now; empty when nothing was found. */
export type BrowseListener = (event: { list?: Receiver[] }) => void;

interface Casting {
  startBrowse(): void;
  /** `index` is the receiver's place in the last list, `start` in seconds. */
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

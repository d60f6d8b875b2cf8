import { ignoreError } from '#/platform/ignoreError';
import { secureStorage } from '#/platform/files/secureStorage';
import { type KeyValueStorage, storage } from '#/platform/files/storage';
import { LOGIN_KEY } from './appStorage';
import { restored } from './restored';
import type { createAppStore, RootState } from './store';

type Store = ReturnType<typeof createAppStore>;

/** In ms. After this time the app opens without the stored state, and takes it over when it has been read. */
const READ_TIMEOUT = 5000;
/** In ms; doubles with each retry, up to the last one. */
const FIRST_RETRY_DELAY = 500;
const LAST_RETRY_DELAY = 8000;

// A stored slice is a record of its fields, each as a JSON text of its own.
const encode = (state: object) =>
  JSON.stringify(Object.fromEntries(Object.entries(state).map(([name, value]) => [name, JSON.stringify(value)])));

function decode(text: string | null, known: object) {
  try {
    const fields = Object.entries<string>(JSON.parse(text ?? '{}')).filter(([name]) => name in known);
    return Object.fromEntries(fields.map(([name, value]) => [name, JSON.parse(value)]));
  } catch (error) {
    ignoreError(error);
    return {};
  }
}

/** Reads a slice and from then on writes its changes. Completes when the first attempt to read has ended. */
function persist(store: Store, slice: keyof RootState, key: string, place: KeyValueStorage) {
  const current = () => store.getState()[slice];
  const initial = encode(current());
  let written: object | undefined;
  let writing: Promise<unknown> = Promise.resolve();

  function write() {
    if (current() === written) return;
    written = current();
    const text = encode(written);
    writing = writing.then(() => place.setItem(key, text)).catch(ignoreError);
  }

  async function read(pause: number) {
    const text = await place.getItem(key).catch(ignoreError);
    // What the user has done while the read was late is newer.
    const isUntouched = encode(current()) === initial;
    if (text === undefined) {
      // An empty login must not replace the stored one.
      if (isUntouched) return void setTimeout(() => read(Math.min(pause * 2, LAST_RETRY_DELAY)), pause);
      // After some of its updates Android can never read an entry again.
      await place.removeItem(key).catch(ignoreError);
    } else if (isUntouched) {
      store.dispatch(restored({ slice, fields: decode(text, current()) }));
      written = current();
    }
    write();
    store.subscribe(write);
  }

  return read(FIRST_RETRY_DELAY);
}

/** Brings the persisted slices back and keeps them stored. Completes when the app may draw. */
export function persistStore(store: Store) {
  const reads = [
    persist(store, 'persistReducer', 'root', storage),
    persist(store, 'authReducer', LOGIN_KEY, secureStorage),
  ];
  return new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, READ_TIMEOUT);
    Promise.all(reads).then(() => {
      clearTimeout(timer);
      resolve();
    });
  });
}

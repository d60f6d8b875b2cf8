import { secureStorage } from '#/platform/files/secureStorage';
import { type KeyValueStorage, storage } from '#/platform/files/storage';
import { inTime } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { taskQueue } from '#/platform/taskQueue';
import { LOGIN_KEY } from './appStorage';
import { restored } from './restored';
import type { createAppStore, RootState } from './store';

type Store = ReturnType<typeof createAppStore>;

/** Milliseconds after which the app starts without the stored state, which is then applied as soon as it is read. */
const READ_TIMEOUT = 5000;
/** Delay in ms before reading is retried; it doubles up to `LAST_RETRY_DELAY`. */
const FIRST_RETRY_DELAY = 500;
const LAST_RETRY_DELAY = 8000;

// A slice is stored as a JSON record in which each field is a JSON text of its own.
const encode = (state: object) =>
  JSON.stringify(Object.fromEntries(Object.entries(state).map(([name, value]) => [name, JSON.stringify(value)])));

/** Leaves out fields that the slice does not have: earlier versions of the app have stored others. */
function decode(text: string | null, known: object) {
  try {
    const fields = Object.entries<string>(JSON.parse(text ?? '{}')).filter(([name]) => name in known);
    return Object.fromEntries(fields.map(([name, value]) => [name, JSON.parse(value)]));
  } catch (error) {
    reportError(error);
    return {};
  }
}

/** Restores a slice and then stores its changes. Resolves after the first attempt to read. */
function persist(store: Store, slice: keyof RootState, key: string, place: KeyValueStorage) {
  const current = () => store.getState()[slice];
  const initial = encode(current());
  let written: object | undefined;
  const enqueue = taskQueue();

  function write() {
    if (current() === written) return;
    written = current();
    const text = encode(written);
    void enqueue(() => place.setItem(key, text));
  }

  async function read(retryDelay: number) {
    const text = await place.getItem(key).catch(reportError);
    // Changes that the user made before the slice was read are newer than the stored ones.
    const isUntouched = encode(current()) === initial;
    if (text === undefined) {
      // A failed reading is repeated, as an empty login must not overwrite the stored one.
      if (isUntouched) return void setTimeout(() => read(Math.min(retryDelay * 2, LAST_RETRY_DELAY)), retryDelay);
      // After some system updates Android can no longer decrypt an entry, so it is deleted.
      await place.removeItem(key).catch(reportError);
    } else if (isUntouched) {
      store.dispatch(restored({ slice, fields: decode(text, current()) }));
      written = current();
    }
    write();
    store.subscribe(write);
  }

  return read(FIRST_RETRY_DELAY);
}

/** Restores the persisted slices and keeps them stored. Resolves when the app may render. */
export const persistStore = (store: Store) =>
  inTime(
    Promise.all([
      persist(store, 'persistReducer', 'root', storage),
      persist(store, 'authReducer', LOGIN_KEY, secureStorage),
    ]),
    READ_TIMEOUT,
  );

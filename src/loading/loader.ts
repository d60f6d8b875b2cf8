import { observable } from '#/platform/observable';
import { reportError } from '#/platform/reportError';
import { quietly } from '#/utils/notices';

interface LoaderState<Value> {
  value: Value | undefined;
  /** A request is pending, or none was sent yet; `value` may still hold the previous answer. */
  isLoading: boolean;
  hasFailed: boolean;
  /** Why the last request failed; kept until one succeeds, so that a refused record stays hidden while it reloads. */
  failure?: unknown;
}

/** Loads a single record. Only the answer of the newest request counts. */
export function createLoader<Value>(request: () => Promise<Value>, initData?: Value) {
  const state = observable<LoaderState<Value>>({ value: initData, isLoading: true, hasFailed: false });
  const show = (change: Partial<LoaderState<Value>>) => state.set({ ...state.get(), ...change });
  /** How many requests have been sent; also the number of the newest. */
  let sent = 0;

  /** Shows errors. The previous value stays until the next answer. Resolves with `undefined` after a failure. */
  async function refresh() {
    const number = ++sent;
    show({ isLoading: true, hasFailed: false });
    try {
      const value = await request();
      if (number === sent) show({ value, isLoading: false, failure: undefined });
      return value;
    } catch (failure) {
      if (number === sent) show({ isLoading: false, hasFailed: true, failure });
      return reportError(failure);
    }
  }
  /** Like `refresh`, but hides errors, unless it is the first request or there is no value yet. */
  const reload = () => (sent && state.get().value !== undefined ? quietly(refresh) : refresh());

  /** Waits for the pending request, or sends one if there is none. Rejects if the newest one fails. */
  const load = () =>
    new Promise<Value>((resolve, reject) => {
      const unsubscribe = state.subscribe(() => {
        const { value, isLoading, hasFailed, failure } = state.get();
        if (isLoading) return;
        unsubscribe();
        if (hasFailed) reject(failure);
        else resolve(value!);
      });
      // Sent only now, as a request can fail at once.
      if (!sent || !state.get().isLoading) refresh();
    });

  return {
    getState: state.get,
    subscribe: state.subscribe,
    /** Replaces the request function, since each render of the screen creates a new one. */
    setRequest(next: () => Promise<Value>) {
      request = next;
    },
    load,
    refresh,
    reload,
    retry() {
      if (state.get().hasFailed) reload();
    },
    /** Changes the loaded record without a request; does nothing before it has loaded. */
    update(change: (value: NonNullable<Value>) => Value) {
      const { value } = state.get();
      if (value !== undefined && value !== null) show({ value: change(value) });
    },
  };
}

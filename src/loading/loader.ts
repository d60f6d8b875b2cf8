import { ignoreError } from '#/platform/ignoreError';

interface LoaderState<Value> {
  value: Value | undefined;
  /** A request is pending; `value` may hold the previous answer. */
  isLoading: boolean;
  hasFailed: boolean;
  /** Why it has failed, where the error carries a text for the user. */
  reason?: string;
}

/** Loads one record. The answer of a request is dropped when a newer one has been sent. */
export function createLoader<Value>(request: () => Promise<Value>, initData?: Value) {
  const listeners = new Set<() => void>();
  let state: LoaderState<Value> = { value: initData, isLoading: true, hasFailed: false };
  let newest: object | undefined;

  function show(change: Partial<LoaderState<Value>>) {
    state = { ...state, ...change };
    listeners.forEach((listener) => listener());
  }

  /** Gives the new value, or nothing when the request fails. The former one stays on show until then, and after a failure. */
  async function reload() {
    const own = (newest = {});
    show({ isLoading: true, hasFailed: false });
    try {
      const value = await request();
      if (own === newest) show({ value, isLoading: false });
      return value;
    } catch (error) {
      if (own === newest)
        show({ isLoading: false, hasFailed: true, reason: (error as { text?: string } | undefined)?.text });
      return ignoreError(error);
    }
  }

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Replaces the function, since each render of the screen makes a new one. */
    setRequest(next: () => Promise<Value>) {
      request = next;
    },
    reload,
    retry() {
      if (state.hasFailed) reload();
    },
    /** Changes the record in place, once there is one. */
    update(change: (value: NonNullable<Value>) => Value) {
      if (state.value !== undefined && state.value !== null) show({ value: change(state.value) });
    },
  };
}

import { reportError } from '#/platform/reportError';
import { quietly } from '#/utils/notices';

interface LoaderState<Value> {
  value: Value | undefined;
  /** A request is pending, or none was sent yet; `value` may still hold the previous answer. */
  isLoading: boolean;
  hasFailed: boolean;
  /** Why the last request failed; kept until the next one has succeeded. */
  failure?: unknown;
}

/** Loads a single record. Only the answer of the newest request counts. */
export function createLoader<Value>(request: () => Promise<Value>, initData?: Value) {
  const listeners = new Set<() => void>();
  let state: LoaderState<Value> = { value: initData, isLoading: true, hasFailed: false };
  let newest: object | undefined;

  function show(change: Partial<LoaderState<Value>>) {
    state = { ...state, ...change };
    listeners.forEach((listener) => listener());
  }

  /** Sends the request. The previous value stays visible while it is pending, and after a failure. */
  async function send() {
    const own = {};
    newest = own;
    show({ isLoading: true, hasFailed: false });
    try {
      const value = await request();
      if (own === newest) show({ value, isLoading: false, failure: undefined });
      return value;
    } catch (failure) {
      if (own === newest) show({ isLoading: false, hasFailed: true, failure });
      throw failure;
    }
  }
  /** Reloads after a user's pull or press, and shows errors. Resolves with `undefined` after a failure. */
  const refresh = () => send().catch(reportError);
  /** Reloads without a user's action. Hides errors, unless it is the first request or there is no value yet. */
  const reload = () => (newest && state.value !== undefined ? quietly(refresh) : refresh());

  /** Waits for the pending request, or sends one if there is none. Rejects when it fails. */
  const load = () =>
    new Promise<Value>((resolve, reject) => {
      listeners.add(function settle() {
        if (state.isLoading) return;
        listeners.delete(settle);
        if (state.hasFailed) reject(state.failure);
        else resolve(state.value!);
      });
      if (!newest || !state.isLoading) void refresh();
    });

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Replaces the request function, since each render of the screen creates a new one. */
    setRequest(next: () => Promise<Value>) {
      request = next;
    },
    load,
    refresh,
    reload,
    retry() {
      if (state.hasFailed) reload();
    },
    /** Changes the loaded record without a request; does nothing before it has loaded. */
    update(change: (value: NonNullable<Value>) => Value) {
      if (state.value !== undefined && state.value !== null) show({ value: change(state.value) });
    },
  };
}

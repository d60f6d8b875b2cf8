import { createAction, type Dispatch, type PayloadAction } from '@reduxjs/toolkit';

/** Wraps a request so that each answer comes with `isNewest`: false if a later request was answered before it. */
export function inOrder<Args extends unknown[], Value>(request: (...args: Args) => Value | Promise<Value>) {
  let lastSent = 0;
  let lastAnswered = 0;
  return async (...args: Args) => {
    lastSent += 1;
    const number = lastSent;
    const value = await request(...args);
    const isNewest = number > lastAnswered;
    if (isNewest) lastAnswered = number;
    return { value, isNewest };
  };
}

/**
 * Creates a thunk for a request. It dispatches `type` with the suffix "_PENDING", then "_FULFILLED" with the answer,
 * unless a newer one is there already, or "_REJECTED" with the error, and settles like the request.
 */
export function asyncAction<Args extends unknown[], Value>(
  type: string,
  request: (...args: Args) => Value | Promise<Value>,
) {
  const pending = createAction(`${type}_PENDING`);
  const fulfilled = createAction(`${type}_FULFILLED`, (payload: Value) => ({ payload }));
  const rejected = createAction(`${type}_REJECTED`, (payload: unknown) => ({ payload, error: true }));
  const send = inOrder(request);

  const create =
    (...args: Args) =>
    async (dispatch: Dispatch): Promise<{ value: Value; action: PayloadAction<Value> }> => {
      dispatch(pending());
      try {
        const { value, isNewest } = await send(...args);
        const action = fulfilled(value);
        return { value, action: isNewest ? dispatch(action) : action };
      } catch (error) {
        dispatch(rejected(error));
        throw error;
      }
    };
  return Object.assign(create, { pending, fulfilled, rejected });
}

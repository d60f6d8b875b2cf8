import { createAction, type Dispatch, type PayloadAction } from '@reduxjs/toolkit';

/**
 * Creates a thunk for a request. It dispatches `type` with the suffix "_PENDING", then "_FULFILLED" with the answer or
 * "_REJECTED" with the error, and settles like the request.
 */
export function asyncAction<Args extends unknown[], Value>(
  type: string,
  request: (...args: Args) => Value | Promise<Value>,
) {
  const pending = createAction(`${type}_PENDING`);
  const fulfilled = createAction(`${type}_FULFILLED`, (payload: Value) => ({ payload }));
  const rejected = createAction(`${type}_REJECTED`, (payload: unknown) => ({ payload, error: true }));

  let begun = 0;
  let newestShown = 0;

  const create =
    (...args: Args) =>
    async (dispatch: Dispatch): Promise<{ value: Value; action: PayloadAction<Value> }> => {
      dispatch(pending());
      const turn = (begun += 1);
      let value: Value;
      try {
        value = await request(...args);
      } catch (error) {
        dispatch(rejected(error));
        throw error;
      }
      // Requests without arguments are all the same, so an answer that arrives after a newer one is outdated.
      if (!args.length && turn < newestShown) return { value, action: fulfilled(value) };
      newestShown = turn;
      return { value, action: dispatch(fulfilled(value)) };
    };
  return Object.assign(create, { pending, fulfilled, rejected });
}

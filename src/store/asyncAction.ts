import { createAction, type Dispatch, type PayloadAction } from '@reduxjs/toolkit';

/**
 * Makes the creator of an action that carries a request. The slices see its type with "_PENDING", then with
 * "_FULFILLED" and the answer or with "_REJECTED" and the error; the dispatch completes or fails with the request.
 */
export function asyncAction<Args extends unknown[], Value>(
  type: string,
  request: (...args: Args) => Value | Promise<Value>,
) {
  const pending = createAction(`${type}_PENDING`);
  const fulfilled = createAction(`${type}_FULFILLED`, (payload: Value) => ({ payload }));
  const rejected = createAction(`${type}_REJECTED`, (payload: unknown) => ({ payload, error: true }));

  const create =
    (...args: Args) =>
    async (dispatch: Dispatch): Promise<{ value: Value; action: PayloadAction<Value> }> => {
      dispatch(pending());
      let value: Value;
      try {
        value = await request(...args);
      } catch (error) {
        dispatch(rejected(error));
        throw error;
      }
      return { value, action: dispatch(fulfilled(value)) };
    };
  return Object.assign(create, { pending, fulfilled, rejected });
}

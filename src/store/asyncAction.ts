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
      // Without arguments all requests ask for the same, so an answer that a newer one has overtaken is out of date.
      if (!args.length && turn < newestShown) return { value, action: fulfilled(value) };
      newestShown = turn;
      return { value, action: dispatch(fulfilled(value)) };
    };
  return Object.assign(create, { pending, fulfilled, rejected });
}

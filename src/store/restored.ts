import { createAction, type Reducer } from '@reduxjs/toolkit';

export const restored = createAction<{ slice: string; fields: object }>('SLICE_RESTORED');

/** Wraps a slice's reducer so that the slice can be restored from the phone's storage. */
export const restorable =
  <State>(slice: string, reducer: Reducer<State>): Reducer<State> =>
  (state, action) => {
    const next = reducer(state, action);
    return restored.match(action) && action.payload.slice === slice ? { ...next, ...action.payload.fields } : next;
  };

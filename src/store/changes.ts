import type { PayloadAction } from '@reduxjs/toolkit';

/** A reducer that replaces one field with the payload, or with `empty` when the service has sent none. */
export const set =
  <State, Field extends keyof State>(field: Field, empty?: NoInfer<State[Field]>) =>
  (state: State, { payload }: PayloadAction<State[Field]>) => {
    state[field] = (payload ?? empty) as State[Field];
  };

/** A reducer that merges the payload into one field. */
export const merge =
  <State, Field extends keyof State>(field: Field) =>
  (state: State, { payload }: PayloadAction<Partial<State[Field]>>) => {
    Object.assign(state[field] as object, payload);
  };

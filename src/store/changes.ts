import type { PayloadAction } from '@reduxjs/toolkit';

/** The slice's field becomes the payload. */
export const set =
  <State, Field extends keyof State>(field: Field) =>
  (state: State, { payload }: PayloadAction<State[Field]>) => {
    state[field] = payload;
  };

/** The payload's entries go over those of the slice's field; the others stay. */
export const merge =
  <State, Field extends keyof State>(field: Field) =>
  (state: State, { payload }: PayloadAction<Partial<State[Field]>>) => {
    Object.assign(state[field] as object, payload);
  };

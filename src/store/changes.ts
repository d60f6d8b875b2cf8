import type { PayloadAction } from '@reduxjs/toolkit';

/** The slice's field becomes the payload, or `empty` where a service has answered `null`, which arrives as nothing. */
export const set =
  <State, Field extends keyof State>(field: Field, empty?: NoInfer<State[Field]>) =>
  (state: State, { payload }: PayloadAction<State[Field]>) => {
    state[field] = payload ?? empty ?? payload;
  };

/** The payload's entries go over those of the slice's field; the others stay. */
export const merge =
  <State, Field extends keyof State>(field: Field) =>
  (state: State, { payload }: PayloadAction<Partial<State[Field]>>) => {
    Object.assign(state[field] as object, payload);
  };

import type { PayloadAction } from '@reduxjs/toolkit';

type Holds<Field extends string, Value> = { [Key in Field]: Value };

/** The slice's field becomes the payload. */
export const set =
  <Field extends string>(field: Field) =>
  <Value>(state: Holds<Field, Value>, { payload }: PayloadAction<Value>) => {
    state[field] = payload;
  };

/** The payload's entries go over those of the slice's field; the others stay. */
export const merge =
  <Field extends string>(field: Field) =>
  <Value extends object>(state: Holds<Field, Value>, { payload }: PayloadAction<Partial<Value>>) => {
    Object.assign(state[field], payload);
  };
